import { ensureBuild } from './build.mjs';
import { ensureTools } from './tools.mjs';

/** Prepares what end-to-end tests and benchmarks stand on; their processes inherit it through the environment. */
export async function prepareWorkbench() {
  ensureTools();
  try {
    process.env.QUA_BUILD_DIR = await ensureBuild();
  } catch (error) {
    // Only those that ask for the build fail with it.
    process.env.QUA_BUILD_ERROR = error instanceof Error ? error.message : String(error);
  }
}
