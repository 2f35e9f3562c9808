import { execFile } from 'node:child_process';
import { inProject, projectRoot } from './project.mjs';

/**
 * Runs one mode of `vite.config.ts`, in a process of its own so that the caller's NODE_ENV doesn't count.
 * @param {'backEnd' | 'dev' | 'ui' | 'bench'} mode
 * @param {string} folder
 * @param {string} [nodeEntry] The module that Node will run.
 * @returns {Promise<void>}
 */
export function bundle(mode, folder, nodeEntry) {
  // Vite takes the rest of such a path for the fragment of an address.
  if (projectRoot.includes('#'))
    throw new Error(`Quorvane cannot be built in a folder with "#" in its path: move it out of ${projectRoot}`);
  const vite = inProject('node_modules/vite/bin/vite.js');
  // Vite refuses two builds at once, but each of ours writes to a folder of its own.
  const args = [vite, 'build', '--bypass-lock', '--mode', mode, '--outDir', folder, '--logLevel', 'error'];
  if (nodeEntry) args.push('--ssr', nodeEntry);
  const options = { cwd: projectRoot, env: { ...process.env, NODE_ENV: 'production' } };
  return new Promise((resolve, reject) => {
    execFile(process.execPath, args, options, (error, _stdout, stderr) => {
      if (error) reject(new Error(`The build failed.\n${stderr.replace(/^\s+at .*\n/gm, '') || error.message}`));
      else resolve();
    });
  });
}
