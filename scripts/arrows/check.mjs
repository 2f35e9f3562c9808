/*
 * Hands the text of the modules under `src` to `wrongArrows`, prints its findings, and exits with
 * 1 if there are some.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { sep } from 'node:path';
import { inProject } from '../setup/project.mjs';
import { wrongArrows } from './rules.mjs';

/**
 * Declaration files stay out; Windows separators become slashes, because the rules match paths
 * such as `src/ui/App.tsx`.
 */
const files = readdirSync(inProject('src'), { recursive: true, encoding: 'utf8' })
  .filter((path) => /(?<!\.d)\.tsx?$/.test(path))
  .map((path) => `src/${path.replaceAll(sep, '/')}`);

const faults = wrongArrows(new Map(files.map((file) => [file, readFileSync(inProject(file), 'utf8')])));
for (const fault of faults) console.error(fault);
if (faults.length > 0) process.exitCode = 1;
