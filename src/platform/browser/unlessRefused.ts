import { startT } from '../messages';

/**
 * For the first step with a page. A browser policy can keep pages from the driver, whose own words for that would tell
 * the user nothing.
 */
export async function unlessRefused<Result>(step: Promise<Result>): Promise<Result> {
  try {
    return await step;
  } catch (cause) {
    throw new Error(startT().browserRefuses, { cause });
  }
}
