/*
 * Gathers the PowerShell files under two folders and has a single PowerShell run parse them all,
 * where each fault becomes a line of output, so silence means a pass.
 */
import { readdirSync } from 'node:fs';
import { expect, test } from 'vitest';
import { inProject } from '../../scripts/setup/project.mjs';
import { runPwsh } from '../collection/pwsh';

/**
 * Newer parsers accept operators such as `??` and `&&` without an error, so the tokens are
 * searched too, including those nested in expandable strings. Without the mark, 5.1 decodes by the
 * ANSI code page, and a UTF-8 é (C3 A9) turns into two characters.
 */
const FAULTS = String.raw`
  foreach ($file in $env:SCRIPTS -split '\|') {
    $tokens = $errors = $null
    $null = [Management.Automation.Language.Parser]::ParseFile($file, [ref] $tokens, [ref] $errors)
    $errors | ForEach-Object { "$file $($_.Message)" }
    $all = $tokens + $tokens.NestedTokens
    $all | Where-Object { "$($_.Kind)" -match '^(Question|AndAnd|OrOr|Clean)' } | ForEach-Object { "$file uses $($_.Text)" }
    $bytes = [IO.File]::ReadAllBytes($file)
    if ($bytes[0] -ne 0xEF -and $bytes -gt 127) { "$file has an accent, but no byte-order mark" }
  }`;

test('no script has an operator or an encoding that Windows PowerShell 5.1 cannot read', async () => {
  // Takes .ps1, .psm1 and .psd1 at any depth.
  const scripts = ['src', 'tests/standIns'].flatMap((folder) =>
    readdirSync(inProject(folder), { recursive: true, encoding: 'utf8' })
      .filter((path) => /\.ps[dm]?1$/.test(path))
      .map((path) => inProject(folder, path)),
  );

  // Windows forbids `|` in file names, so it can separate the paths.
  expect(await runPwsh(FAULTS, { SCRIPTS: scripts.join('|') })).toEqual({ code: 0, stdout: '', stderr: '' });
});
