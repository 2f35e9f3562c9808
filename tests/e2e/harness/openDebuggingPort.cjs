// Loaded ahead of the program under test, which has no test switch: its window's browser also opens a loopback port.
const childProcess = require('node:child_process');
const { syncBuiltinESMExports } = require('node:module');

const { spawn } = childProcess;
childProcess.spawn = (program, args, ...rest) => {
  const opensWindow = Array.isArray(args) && args.some((arg) => arg.startsWith('--app='));
  return spawn(program, opensWindow ? [...args, '--remote-debugging-port=0'] : args, ...rest);
};
syncBuiltinESMExports();
