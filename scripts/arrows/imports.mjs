import { posix } from 'node:path';
import { parseSync, Visitor } from 'vite';

/**
 * @typedef {object} Import
 * @property {string} target A package's name, or a path from the project's root.
 * @property {'package' | 'module' | 'script' | 'asset'} kind A script runs in a page; an asset is only text or data.
 */

const MODULE_ENDINGS = ['', '.ts', '.tsx', '/index.ts', '/index.tsx'];

/**
 * What a file needs at run time; `import type` leaves no trace there.
 * @param {string} file
 * @param {ReadonlyMap<string, string>} sources The text of every module, by its path.
 * @returns {Import[]}
 */
export function importsOf(file, sources) {
  return specifiersIn(file, sources.get(file) ?? '').map((specifier) => {
    if (!specifier.startsWith('.')) return { target: specifier, kind: 'package' };
    const [name = '', query] = specifier.split('?');
    const path = posix.join(posix.dirname(file), name);
    const module = MODULE_ENDINGS.map((ending) => path.replace(/\.js$/, '') + ending).find((it) => sources.has(it));
    if (module && query === undefined) return { target: module, kind: 'module' };
    if (module && query?.endsWith('script')) return { target: module, kind: 'script' };
    return { target: path, kind: 'asset' };
  });
}

/**
 * @param {string} file
 * @param {string} text
 */
function specifiersIn(file, text) {
  /** @type {string[]} */
  const specifiers = [];
  new Visitor({
    ImportDeclaration: ({ source, importKind }) => importKind !== 'type' && specifiers.push(source.value),
    ExportAllDeclaration: ({ source, exportKind }) => exportKind !== 'type' && specifiers.push(source.value),
    ExportNamedDeclaration: ({ source, exportKind }) =>
      source && exportKind !== 'type' && specifiers.push(source.value),
    ImportExpression: ({ source }) => source.type === 'Literal' && specifiers.push(String(source.value)),
  }).visit(parseSync(file, text).program);
  return specifiers;
}
