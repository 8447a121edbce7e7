import { withTimeLimit } from '@marevo/device';
import { useCallback, useEffect, useState } from 'react';
import { useOneAction } from '../../writes/useOneAction';
import { accountApi } from '../accountApi';
import type { LocationLists } from './locationLists';

export type Locations = { state: 'loading' | 'failed'; lists?: undefined } | { state: 'loaded'; lists: LocationLists };

export function useLocationLists() {
  const [locations, setLocations] = useState<Locations>({ state: 'loading' });
  const { run } = useOneAction();

  const load = useCallback(() => {
    void run('load', async () => {
      setLocations({ state: 'loading' });
      const lists = await loadLocationLists();
      setLocations(lists ? { state: 'loaded', lists } : { state: 'failed' });
    });
  }, [run]);
  useEffect(load, [load]);

  return { locations, load };
}

const LIMIT_MS = 25_000;

/** Nothing when the lists don't arrive in time, or arrive empty. */
async function loadLocationLists(): Promise<LocationLists | undefined> {
  try {
    const lists = await withTimeLimit(accountApi.administrativeUnits, LIMIT_MS);
    return lists?.regions?.length && lists.units?.length ? lists : undefined;
  } catch {
    return undefined;
  }
}
