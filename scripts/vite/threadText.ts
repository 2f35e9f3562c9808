import { build, type Plugin } from 'vite';

const THREAD_QUERY = /\?thread$/;

/** Lets a module be imported as the text of a worker thread, which then needs no file in a build, test or benchmark. */
export function threadText(): Plugin {
  return {
    name: 'thread-text',
    enforce: 'pre',
    load: {
      filter: { id: THREAD_QUERY },
      async handler(id) {
        const entry = id.replace(THREAD_QUERY, '');
        const result = await build({
          configFile: false,
          publicDir: false,
          logLevel: 'error',
          build: { ssr: entry, write: false, target: 'node20', rolldownOptions: { output: { format: 'cjs' } } },
        });
        if (!('output' in result)) throw new Error(`${entry} gave no script.`);
        const { code, moduleIds } = result.output[0];
        for (const file of moduleIds.filter((moduleId) => !/[\0?]/.test(moduleId))) this.addWatchFile(file);
        // A text that is evaluated is sloppy unless it says otherwise.
        return { code: `export default ${JSON.stringify(`'use strict';${code}`)};`, moduleType: 'js' };
      },
    },
  };
}
