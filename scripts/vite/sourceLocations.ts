import { dirname } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Plugin } from 'vite';

/** Keeps `import.meta` pointing at each source file, so that bundled code finds the files beside it as in a test. */
export function sourceLocations(): Plugin {
  return {
    name: 'source-locations',
    transform: {
      filter: { id: /\.(?:tsx?|mjs)$/, code: 'import.meta.' },
      handler(code, file) {
        const location = { url: pathToFileURL(file).href, dirname: dirname(file), filename: file };
        return code.replace(/\bimport\.meta\.(url|dirname|filename)\b/g, (_, field: keyof typeof location) =>
          JSON.stringify(location[field]),
        );
      },
    },
  };
}
