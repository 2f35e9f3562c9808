// Plays powershell.exe, cmd.exe and taskkill: records each call, and lets PowerShell act as the test has laid down.
import { spawnSync } from 'node:child_process';
import { appendFileSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';

const HANG_MS = 60_000;

const folder = process.env.WINDOWS_STAND_IN_DIR ?? '';
const [, path, ...args] = process.argv;
const callLog = join(folder, 'calls.jsonl');
const act = JSON.parse(readFileSync(join(folder, 'act.json'), 'utf8'));

const programs = { 'powershell.exe': powershell, 'cmd.exe': cmd, taskkill };
// The installed file merely imports this module, so `path` is still that file's own, and its last
// part picks the role to play.
programs[basename(path)]();

function record(script) {
  const call = {
    program: basename(path),
    path,
    args,
    cwd: process.cwd(),
    pid: process.pid,
    parent: process.ppid,
    modulePath: process.env.PSModulePath,
    script,
  };
  appendFileSync(callLog, `${JSON.stringify(call)}\n`);
}

function powershell() {
  const [kind, task] = args.slice(-2);
  // A question about the execution policy is answered without being recorded, so it does not show
  // up among the calls.
  if (kind === '-Command') {
    process.stdout.write(`${act.groupPolicy ?? 'Bypass'}\r\n`);
    return;
  }
  // PowerShell expects an encoded command as Base64 over UTF-16LE; otherwise the last argument is
  // the path of a script file.
  const script =
    kind === '-EncodedCommand' ? Buffer.from(task, 'base64').toString('utf16le') : readFileSync(task, 'utf8');
  record(script);
  if (['AllSigned', 'Restricted'].includes(act.groupPolicy)) {
    process.stderr.write('+ CategoryInfo : SecurityError: (:) []\r\n+ FullyQualifiedErrorId : UnauthorizedAccess\r\n');
    process.exitCode = 1;
    return;
  }
  // Reads a single-quoted assignment from the script and halves doubled quotes: `$LogFile =
  // 'd''Hondt'` gives d'Hondt.
  const variable = (name) => new RegExp(`\\$${name} = '(.*)'`).exec(script)[1].replaceAll("''", "'");
  for (const [name, items] of Object.entries(act.collected ?? {})) {
    writeFileSync(join(variable('OutputDir'), name), JSON.stringify({ ok: true, data: items }));
  }
  if (act.log) appendFileSync(variable('LogFile'), act.log);
  process.stdout.write(act.stdout ?? '');
  process.stderr.write(act.stderr ?? '');
  process.exitCode = act.exitCode ?? 0;
  // The pending timer keeps the process alive after its output, for a minute unless it is killed
  // first.
  if (act.hangs) setTimeout(() => {}, HANG_MS);
}

function cmd() {
  record();
  const [, program, switches, script] = /^start "[^"]*" \/wait "([^"]*)" ([^"]*) "([^"]*)"$/.exec(args[1]);
  const { status } = spawnSync(program, [...switches.split(' '), script]);
  // The status is null when a signal ended PowerShell, which then counts as 1.
  process.exitCode = act.codeIsLost ? 0 : (status ?? 1);
}

function taskkill() {
  record();
  if (act.survivesTaskkill) return;
  const root = Number(args[1]);
  const calls = readFileSync(callLog, 'utf8')
    .trimEnd()
    .split('\n')
    .map((line) => JSON.parse(line));
  for (const { pid, parent } of calls) {
    // With `/T`, recorded processes started directly by the given one die too, found by the
    // `parent` in their log entries.
    if (pid === root || (args.includes('/T') && parent === root)) process.kill(pid, 'SIGKILL');
  }
}
