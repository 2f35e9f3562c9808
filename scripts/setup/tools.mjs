/*
 * Sees to it that the browser, the virtual display, the PDF tools and PowerShell are on PATH for
 * tests and benchmarks. System packages come through `apt-get` where it exists, PowerShell through
 * `dotnet` into a folder of the project. The result of an installer is not looked at: a second
 * look at PATH decides, and what is still missing ends in an error that says what to install.
 */
import { delimiter } from 'node:path';
import { isOnPath, runInstaller } from './programs.mjs';
import { inProject } from './project.mjs';

const POWERSHELL_VERSION = '7.6.9';
const BROWSERS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge'];
const isLinux = process.platform === 'linux';

const SYSTEM_TOOLS = [
  {
    name: 'Chromium',
    debianPackages: ['chromium', 'fonts-liberation', 'fonts-dejavu-core'],
    // Elsewhere browsers are not on PATH, and the program itself says so when it finds none.
    isMissing: () => isLinux && !process.env.QUA_BROWSER && !BROWSERS.some(isOnPath),
  },
  { name: 'Xvfb', debianPackages: ['xvfb'], isMissing: () => isLinux && !isOnPath('Xvfb') },
  {
    name: "Poppler's pdftotext and pdfinfo",
    debianPackages: ['poppler-utils'],
    isMissing: () => !['pdftotext', 'pdfinfo'].every(isOnPath),
  },
];

/** Installs what tests and benchmarks need beyond npm, and puts it on the PATH of this process and its children. */
export function ensureTools() {
  ensureSystemTools();
  ensurePowerShell();
}

function ensureSystemTools() {
  // A function and not a list, because it is asked again after the installation.
  const missing = () => SYSTEM_TOOLS.filter((tool) => tool.isMissing());
  const packages = missing().flatMap((tool) => tool.debianPackages);
  if (packages.length > 0 && isOnPath('apt-get')) {
    console.error(`Installing ${packages.join(', ')}…`);
    aptGet('update');
    aptGet('install', '--yes', '--no-install-recommends', ...packages);
  }
  const names = missing().map((tool) => tool.name);
  if (names.length > 0) throw new Error(`Install what the tests need on PATH and try again: ${names.join(', ')}.`);
}

/** @param {string[]} args */
function aptGet(...args) {
  const command = ['DEBIAN_FRONTEND=noninteractive', 'apt-get', '-qq', '-o', 'DPkg::Lock::Timeout=300', ...args];
  // With `-n`, `sudo` fails at once where it would ask for a password, and the caller then names
  // the missing tools. The variable goes through `env`, since `sudo` may drop those of its caller.
  if (process.getuid?.() === 0) runInstaller('env', command);
  else runInstaller('sudo', ['-n', 'env', ...command]);
}

function ensurePowerShell() {
  const folder = inProject('.tools', 'powershell');
  process.env.POWERSHELL_TELEMETRY_OPTOUT = '1';
  process.env.POWERSHELL_UPDATECHECK = 'Off';
  // On PATH even before it is filled: a copy from an earlier run is then found by the next check
  // and not installed again. A `pwsh` that the user already has keeps its precedence.
  if (!isOnPath('pwsh')) process.env.PATH = `${folder}${delimiter}${process.env.PATH}`;
  if (!isOnPath('pwsh') && isOnPath('dotnet')) {
    console.error('Installing PowerShell…');
    runInstaller('dotnet', ['tool', 'install', 'powershell', '--version', POWERSHELL_VERSION, '--tool-path', folder]);
  }
  if (!isOnPath('pwsh')) {
    throw new Error('The tests need PowerShell 7 as "pwsh" on PATH: install it, or the .NET 10 SDK, and try again.');
  }
}
