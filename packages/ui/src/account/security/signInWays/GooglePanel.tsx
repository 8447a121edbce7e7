import { useEffect, useEffectEvent } from 'react';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Skeleton } from '../../../states/Skeleton';
import { accountApi } from '../../accountApi';
import { accountKitConfig, deviceInfo } from '../../accountKitConfig';
import { GoogleLinkPanel } from '../../google/GoogleLinkPanel';
import { useGoogleLink } from '../../google/useGoogleLink';
import { PanelBox } from '../parts/PanelBox';
import { useSecurityScreen } from '../securityScreen';

/** Reads the link each time it opens, and takes the user's return from Google. */
export function GooglePanel() {
  const { settings, refresh } = useSecurityScreen();
  const state = useGoogleLink(accountKitConfig().app, accountApi.googlePost, accountApi.googleGet, deviceInfo);

  const refreshIfNew = useEffectEvent(() => {
    if (state.linked && !settings.signIn.linked) refresh();
  });
  useEffect(() => {
    if (state.linked) refreshIfNew();
  }, [state.linked]);

  return (
    <PanelBox testID="google-panel">
      {state.loading && <Skeleton height={60} />}
      {state.available && <GoogleLinkPanel state={state} />}
      {!state.loading && !state.available && (
        <ThemedText testID="google-unavailable" variant="bodySmall" tone="muted">
          Continue with Google is not available on this device. Open Marevo in your browser, or in the Marevo app on
          your phone, to change how you sign in.
        </ThemedText>
      )}
    </PanelBox>
  );
}
