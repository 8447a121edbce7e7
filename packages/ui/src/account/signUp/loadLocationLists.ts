/*
 * Races the request for the lists against a timer, so that slow, failed and empty answers all
 * reach the caller as undefined.
 */
import { accountApi } from '../accountApi';
import type { LocationLists } from './locationLists';

const LIMIT_MS = 25_000;

/** Nothing when the lists don't arrive in time, or arrive empty. */
export async function loadLocationLists(): Promise<LocationLists | undefined> {
  let timer: number | undefined;
  const limit = new Promise<undefined>((resolve) => {
    timer = setTimeout(resolve, LIMIT_MS);
  });
  try {
    const lists = await Promise.race([accountApi.administrativeUnits(), limit]);
    return lists?.regions?.length && lists.units?.length ? lists : undefined;
  } catch {
    return undefined;
  } finally {
    // When the lists win, the timer would otherwise stay pending for the rest of its 25 seconds.
    clearTimeout(timer);
  }
}
