import type { TestProject } from 'vitest/node';
import { prepareWorkbench } from '../../scripts/setup/workbench.mjs';

declare module 'vitest' {
  export interface ProvidedContext {
    buildDir: string;
  }
}

export async function setup(project: TestProject): Promise<void> {
  await prepareWorkbench();
  // After a failed build the reason stands in for the folder, so it shows in the failure of each test that needs one.
  project.provide('buildDir', process.env.QUA_BUILD_DIR ?? `${process.env.QUA_BUILD_ERROR}`);
}
