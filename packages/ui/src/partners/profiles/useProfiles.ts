import { useEffect, useState, useSyncExternalStore } from 'react';
import { Profiles } from './Profiles';
import type { PartnerProfile } from './partnerProfiles';

/** Reads the profiles of a screen when it opens. */
export function useProfiles<Profile extends PartnerProfile>(load: () => Promise<Profile[]>) {
  const [store] = useState(() => new Profiles(load));
  const { profiles, problem } = useSyncExternalStore(store.subscribe, store.getView);
  useEffect(() => void store.open(), [store]);
  return { store, profiles, problem };
}
