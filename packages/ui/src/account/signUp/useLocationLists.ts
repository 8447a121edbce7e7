import { useCallback, useEffect, useState } from 'react';
import { useOneAction } from '../../writes/useOneAction';
import { loadLocationLists } from './loadLocationLists';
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
