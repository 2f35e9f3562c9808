import { isBuiltin } from 'node:module';
import { TEST_FILE } from '../setup/project.mjs';
import { importsOf } from './imports.mjs';

/** @typedef {import('./imports.mjs').Import} Import */

/** What the UI may use of the rest, as far as a page can run it. */
const SHARED = ['core', 'snapshot', 'markup', 'models', 'sbc', 'calls', 'report', 'app'];

/**
 * The folders of `src` and of `src/ui`, each with the others that it may import. Cycles between files are the linter's job.
 */
const ROOMS = new Map([
  ['core', []],
  ['platform', ['core']],
  ['snapshot', ['core', 'platform']],
  ['markup', ['core', 'platform', 'snapshot']],
  ['models', ['core', 'platform', 'snapshot', 'markup']],
  ['sbc', ['core', 'platform', 'snapshot', 'markup', 'models']],
  ['calls', ['core', 'platform', 'snapshot', 'markup', 'models']],
  ['report', ['core', 'platform', 'snapshot', 'markup', 'models', 'sbc', 'calls']],
  ['app', ['core', 'platform', 'snapshot', 'markup', 'models', 'sbc', 'calls', 'report']],
  ['ui', [...SHARED, 'ui/shell']],
  ['ui/shell', [...SHARED, 'ui/explorer', 'ui/sbc', 'ui/calls', 'ui/workspace', 'ui/export']],
  ['ui/explorer', [...SHARED, 'ui/shell']],
  ['ui/sbc', [...SHARED, 'ui/shell']],
  ['ui/calls', [...SHARED, 'ui/shell', 'ui/sbc']],
  ['ui/workspace', [...SHARED, 'ui/shell', 'ui/explorer', 'ui/sbc', 'ui/calls']],
  ['ui/export', [...SHARED, 'ui/shell', 'ui/calls', 'ui/workspace']],
]);

const OPEN_TO_ALL = /^(?:resources\/|package\.json$)/;
const NODE_ONLY_PACKAGE = /^(?:playwright-core|open)(?:\/|$)/;

/**
 * One sentence for each import that points the wrong way.
 * @param {ReadonlyMap<string, string>} sources The text of every module under `src`, by its path from the root.
 */
export function wrongArrows(sources) {
  const files = [...sources.keys()].filter((file) => !TEST_FILE.test(file));
  const graph = new Map(files.map((file) => [file, importsOf(file, sources)]));
  return [...[...graph].flatMap(([file, imports]) => roomFaults(file, imports)), ...pageFaults(graph)];
}

/** @param {string} path */
function roomOf(path) {
  return /^src\/(ui\/[^/]+(?=\/)|[^/]+)\//.exec(path)?.[1] ?? '';
}

/**
 * @param {string} file
 * @param {readonly Import[]} imports
 */
function roomFaults(file, imports) {
  const room = roomOf(file);
  const others = ROOMS.get(room);
  if (!others) return [`${file} is in none of the rooms`];
  return imports
    .filter(({ kind, target }) => kind !== 'package' && !OPEN_TO_ALL.test(target))
    .filter(({ target }) => ![room, ...others].includes(roomOf(target)))
    .map(({ target }) => `${file} may not import ${target}`);
}

/**
 * The UI and page scripts run in a browser, so nothing that they reach may need Node or the desktop.
 * @param {ReadonlyMap<string, readonly Import[]>} graph
 */
function pageFaults(graph) {
  const uiFiles = [...graph.keys()].filter((file) => file.startsWith('src/ui/'));
  const scripts = [...graph.values()].flat().filter(({ kind }) => kind === 'script');
  const trails = new Map([...uiFiles, ...scripts.map(({ target }) => target)].map((file) => [file, file]));
  const faults = [];
  // A Map's loop also visits what is added on the way: a breadth-first walk, which finds the shortest trails.
  for (const [file, trail] of trails) {
    for (const { kind, target } of graph.get(file) ?? []) {
      if (needsNode(file, { kind, target })) faults.push(`A page cannot run ${trail} -> ${target}`);
      else if (kind === 'module' && !trails.has(target)) trails.set(target, `${trail} -> ${target}`);
    }
  }
  return faults;
}

/**
 * The platform's own page scripts may use its modules, which the walk then checks in turn.
 * @param {string} file
 * @param {Import} imported
 */
function needsNode(file, { kind, target }) {
  if (kind === 'package') return isBuiltin(target) || NODE_ONLY_PACKAGE.test(target);
  return kind === 'module' && roomOf(target) === 'platform' && roomOf(file) !== 'platform';
}
