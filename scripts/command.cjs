// Each npm command comes through here: an old Node cannot read the modules behind it, but it can read this file.
const { engines } = require('../package.json');

const current = process.versions.node;

/** @param {string} range Such as ">=22.12.0", or "^20.19.0", which ends with its major version. */
function allowsCurrent(range) {
  const oldest = range.replace(/^\D+/, '');
  const isSameMajor = parseInt(current, 10) === parseInt(oldest, 10);
  return current.localeCompare(oldest, 'en', { numeric: true }) >= 0 && (isSameMajor || range.startsWith('>='));
}

// The modules find their own arguments from the third on, as if Node had started them.
const [command] = process.argv.splice(2, 1);
if (engines.node.split(' || ').some(allowsCurrent)) {
  void import(`./${command}.mjs`);
} else {
  const needed = engines.node.replace(/\^((\d+)\S+)/, '$2 (from $1 on)').replace(/>=(\S+)/, '$1 or later');
  console.error(`Quorvane needs Node ${needed.replace('||', 'or')}, and this is Node ${current}.`);
  if (command === 'test') console.log('0 passed, 1 failed');
  process.exitCode = 1;
}
