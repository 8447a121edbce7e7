import { AppLockGate, useReadAgainOnline } from '@marevo/ui';
import { QueryClientProvider } from '@tanstack/react-query';
import { useEffect } from 'react';
import { followAppState, queryCache } from './session/queryCache';
import { WorkspaceView } from './workspace/WorkspaceView';

/** What a signed-in agent works with. A start without a session does not load it. */
export function SignedIn({ onSignOut }: { onSignOut: () => void }) {
  useEffect(followAppState, []);
  useReadAgainOnline(queryCache);
  return (
    <QueryClientProvider client={queryCache}>
      <AppLockGate>
        <WorkspaceView onSignOut={onSignOut} />
      </AppLockGate>
    </QueryClientProvider>
  );
}
