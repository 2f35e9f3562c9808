import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { makeScratchFolder } from './setup/build.mjs';
import { bundle } from './setup/bundle.mjs';
import { ensurePackages } from './setup/packages.mjs';
import { printFailure } from './setup/project.mjs';

let main;
try {
  ensurePackages();
  const folder = makeScratchFolder();
  process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
  await bundle('dev', folder, 'src/app/main.ts');
  main = join(folder, 'main.js');
} catch (error) {
  printFailure(error);
  process.exit(1);
}

// The UI follows its sources by itself; the back end is as it was when it started.
process.setSourceMapsEnabled(true);
process.argv[1] = main;
await import(pathToFileURL(main).href);
