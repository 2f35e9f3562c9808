import type { CustomerProfile } from '../../core/profiles/record';
import { getProfile } from '../../core/profiles/store';
import { isStr, LONGEST_ID } from './requests';

/** The end of the last work in line, for each customer who has any. */
const lines = new Map<string, Promise<unknown>>();

/** Starts the work when all earlier work on that customer's call data has ended, however it ended. */
export function inTurn<Result>(profileId: string, work: () => Result | Promise<Result>): Promise<Result> {
  const result = (lines.get(profileId) ?? Promise.resolve()).then(work);
  const end: Promise<unknown> = Promise.allSettled([result]).then(
    () => lines.get(profileId) === end && lines.delete(profileId),
  );
  lines.set(profileId, end);
  return result;
}

/** Works in turn with the customer as stored by then. Nothing for an id that names none, or none any more. */
export async function forCustomer<Result>(
  profileId: unknown,
  work: (profile: CustomerProfile) => Result | Promise<Result>,
): Promise<Result | undefined> {
  if (!isStr(profileId, LONGEST_ID)) return undefined;
  return inTurn(profileId, async () => {
    const profile = getProfile(profileId);
    return profile && work(profile);
  });
}
