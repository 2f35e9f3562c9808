import module from 'node:module';
import { dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { ensureBuild } from './setup/build.mjs';
import { ensurePackages } from './setup/packages.mjs';
import { printFailure } from './setup/project.mjs';

let main;
try {
  ensurePackages();
  main = join(await ensureBuild(), 'main.js');
} catch (error) {
  printFailure(error);
  process.exit(1);
}

// npm has moved to the project's folder, but relative paths among the arguments mean the user's.
if (process.env.npm_lifecycle_event === 'start' && process.env.INIT_CWD) process.chdir(process.env.INIT_CWD);

// From Node 22 on, compiled code is kept for the next start. The cache goes with its build.
Reflect.get(module, 'enableCompileCache')?.(join(dirname(main), 'compiled'));

// The program runs in this very process, so arguments, signals and the exit status need no passing on.
process.argv[1] = main;
await import(pathToFileURL(main).href);
