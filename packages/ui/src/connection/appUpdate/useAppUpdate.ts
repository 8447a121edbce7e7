import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { decideUpdate, NO_UPDATE, type UpdateDecision } from './decideUpdate';
import { installedAndroidVersion } from './installedAndroidVersion';
import { type ReleasedApp, releaseManifestUrl } from './releaseManifest';

const CHECK_PERIOD_MS = 6 * 60 * 60 * 1000;

/** Checks at the start and when the user comes back, at most every six hours. */
export function useAppUpdate(app: ReleasedApp, enabled: boolean): UpdateDecision {
  const [decision, setDecision] = useState(NO_UPDATE);
  const checkedAt = useRef<number>(undefined);

  useEffect(() => {
    if (!enabled) return;
    const check = async () => {
      if (checkedAt.current !== undefined && Date.now() - checkedAt.current < CHECK_PERIOD_MS) return;
      checkedAt.current = Date.now();
      try {
        const response = await fetch(releaseManifestUrl(app), { headers: { 'cache-control': 'no-cache' } });
        if (!response.ok) return;
        const manifest = await response.json();
        const installed = installedAndroidVersion();
        setDecision(decideUpdate(app, installed.versionCode, manifest, installed.package));
      } catch {
        // Without an answer the next return to the app tries again.
        checkedAt.current = undefined;
      }
    };
    void check();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void check();
    });
    return () => subscription.remove();
  }, [app, enabled]);

  return decision;
}
