import { useState } from 'react';
import { ThemeContext } from '../../theme/ThemeProvider';
import { operationsTheme } from '../../theme/themes';
import { OptionalUpdate } from './OptionalUpdate';
import { RequiredUpdate } from './RequiredUpdate';
import type { ReleasedApp } from './releaseManifest';
import { useAppUpdate } from './useAppUpdate';

interface AppUpdateNoticeProps {
  app: ReleasedApp;
  /** The name by which the user knows the app. */
  appName: string;
  enabled: boolean;
}

/** Offers a newer version of the app, or insists on it once the installed one is no longer supported. */
export function AppUpdateNotice({ app, appName, enabled }: AppUpdateNoticeProps) {
  const decision = useAppUpdate(app, enabled);
  const [setAside, setSetAside] = useState<number>();

  if (decision.kind === 'none') return null;
  const { kind, release } = decision;
  if (kind === 'optional' && release.versionCode === setAside) return null;
  return (
    // The notice speaks for the brand, not for the app, so it has the same colours in every app.
    <ThemeContext value={operationsTheme}>
      {kind === 'required' ? (
        <RequiredUpdate appName={appName} release={release} />
      ) : (
        <OptionalUpdate appName={appName} release={release} onLater={() => setSetAside(release.versionCode)} />
      )}
    </ThemeContext>
  );
}
