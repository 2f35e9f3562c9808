// Most of a journey is the same as in thousands of others: its queue, its outcome, the steps of its route. Building
// journeys is mostly garbage collection, so such parts are made once and shared. Nothing ever changes them.
import { fitted, NO_ITEMS } from './fitted';

/** What is frequent comes early, so a function that has this many answers takes no more. */
const MOST_ANSWERS = 4000;
const LONGEST_SHARED_LIST = 12;

/** A tree with one level for each argument. Most levels have a single branch, which then needs no map. */
interface Branch {
  readonly argument: unknown;
  first: Branch | undefined;
  others: Map<unknown, Branch> | undefined;
  known: { readonly answer: unknown } | undefined;
}

interface Answers {
  readonly root: Branch;
  count: number;
}

/** While parts are shared: what makes each function forget its answers. */
let forgetters: (() => void)[] | undefined;

/** Parts are shared only within the work, so nothing of a customer's data stays behind. */
export function whileSharing<Result>(work: () => Result): Result {
  forgetters = [];
  try {
    return work();
  } finally {
    for (const forget of forgetters ?? []) forget();
    forgetters = undefined;
  }
}

/** Inside `whileSharing`, the same arguments get the same answer. Put those that vary most last. */
export function sharing<Args extends unknown[], Answer>(make: (...args: Args) => Answer): (...args: Args) => Answer {
  let answers: Answers | undefined;
  return (...args) => {
    if (!forgetters) return make(...args);
    if (!answers) {
      answers = { root: newBranch(undefined), count: 0 };
      forgetters.push(() => {
        answers = undefined;
      });
    }
    const branch = branchFor(answers, args);
    if (!branch) return make(...args);
    if (!branch.known) {
      branch.known = { answer: make(...args) };
      answers.count++;
    }
    return branch.known.answer as Answer;
  };
}

const listOf = sharing((...items: unknown[]) => items);

/** For items that are words, or shared themselves. */
export function sharedList<Item>(items: readonly Item[]): Item[] {
  if (items.length === 0) return NO_ITEMS;
  return items.length > LONGEST_SHARED_LIST ? fitted(items) : (listOf(...items) as Item[]);
}

function branchFor({ root, count }: Answers, args: readonly unknown[]): Branch | undefined {
  let branch = root;
  for (const argument of args) {
    const { first, others } = branch;
    const next = first && first.argument === argument ? first : others?.get(argument);
    if (!next && count >= MOST_ANSWERS) return undefined;
    branch = next ?? grow(branch, argument);
  }
  return branch;
}

function grow(parent: Branch, argument: unknown): Branch {
  const branch = newBranch(argument);
  if (parent.first) parent.others = (parent.others ?? new Map()).set(argument, branch);
  else parent.first = branch;
  return branch;
}

function newBranch(argument: unknown): Branch {
  return { argument, first: undefined, others: undefined, known: undefined };
}
