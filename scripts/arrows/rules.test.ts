/*
 * Checks `wrongArrows` against a small source tree held in memory, so no module is read from disk.
 * Each case adds one file to that tree and compares the complete list of faults, so the tree
 * itself must stay free of them. The tables cover in turn what is allowed, imports into a
 * forbidden room, page code that reaches Node, and folders without a room.
 */
import { expect, test } from 'vitest';
import { wrongArrows } from './rules.mjs';

const house = {
  'src/core/text.ts': '',
  'src/core/store.ts': "import 'node:fs';",
  'src/platform/dialogs.ts': "import '../core/store';",
  'src/snapshot/load.ts': "import '../core/store';",
  'src/snapshot/pick.ts': "import '../platform/dialogs';",
  'src/calls/records.ts': "import '../core/text';",
  'src/report/page.ts': "import '../calls/records';",
  'src/ui/App.tsx': "import 'react'; export const App = () => <p />;",
  'src/ui/export/run.ts': '',
  'src/ui/workspace/files.ts': '',
};

const faultsWith = (file: string, text: string) => wrongArrows(new Map([...Object.entries(house), [file, text]]));

// Type imports, and imports that stand only in a comment or a string, count for nothing. The last
// case passes because test files are left out before their imports are looked at; the same import
// from `src/app/a.ts` is refused below.
test.each([
  ['src/app/a.ts', "import '../report/page'; import '../platform/dialogs'; import '../../resources/icon.png?inline';"],
  ['src/ui/a.ts', "import '../report/page'; import type { Store } from '../core/store';"],
  ['src/ui/export/a.ts', "import '../workspace/files'; import '../../report/page';"],
  ['src/core/a.ts', "import type { Page } from '../report/page'; export type { App } from '../ui/App';"],
  ['src/core/a.ts', "// import '../report/page';\nconst text = `import '../ui/App'`;"],
  ['src/ui/a.test.ts', "import 'node:fs'; import '../../tests/support/stores/userData';"],
])('%s may say %j', (file, text) => {
  expect(faultsWith(file, text)).toEqual([]);
});

// A target that the tree holds is reported with its ending, as `src/report/page.ts`. Others keep
// the joined path without the query: `../report/page.css?raw` becomes `src/report/page.css`.
test.each([
  ['src/core/a.ts', "import { page } from '../report/page';", 'src/report/page.ts'],
  ['src/core/a.ts', "export * from '../platform/dialogs';", 'src/platform/dialogs.ts'],
  ['src/platform/a.ts', "export { load } from '../snapshot/load';", 'src/snapshot/load.ts'],
  ['src/sbc/a.ts', "await import('../calls/records');", 'src/calls/records.ts'],
  ['src/app/a.ts', "import '../ui/App';", 'src/ui/App.tsx'],
  ['src/ui/workspace/a.ts', "import '../export/run';", 'src/ui/export/run.ts'],
  ['src/markup/a.ts', "import styles from '../report/page.css?raw';", 'src/report/page.css'],
  ['src/app/a.ts', "import '../../tests/support/stores/userData';", 'tests/support/stores/userData'],
])('%s may not say %j', (file, text, target) => {
  expect(faultsWith(file, text)).toEqual([`${file} may not import ${target}`]);
});

// Each single import here is allowed by the table of rooms; the fault lies in where the trail
// ends. In the last case the trail begins at the script, not at the file that imports it.
test.each([
  ['src/ui/a.ts', "import '../snapshot/load';", 'src/ui/a.ts -> src/snapshot/load.ts -> src/core/store.ts -> node:fs'],
  ['src/ui/a.ts', "import '../snapshot/pick';", 'src/ui/a.ts -> src/snapshot/pick.ts -> src/platform/dialogs.ts'],
  ['src/ui/a.ts', "import 'playwright-core';", 'src/ui/a.ts -> playwright-core'],
  ['src/report/a.ts', "import text from '../core/store?script';", 'src/core/store.ts -> node:fs'],
])('%s brings Node into a page with %j', (file, text, trail) => {
  expect(faultsWith(file, text)).toEqual([`A page cannot run ${trail}`]);
});

test.each(['src/extras/a.ts', 'src/ui/extras/a.ts'])('the new folder of %s needs a place in the table', (file) => {
  expect(faultsWith(file, '')).toEqual([`${file} is in none of the rooms`]);
});
