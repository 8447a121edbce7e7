/*
 * Shows the signed-in actor's id and a sign-out button behind the app lock. It changes no session
 * itself: the button only calls onSignOut.
 */
import { AppLockGate, Button, Screen, ScreenContainer, type SessionRecord, ThemedText } from '@marevo/ui';

/** What stands here until the workspace does. */
export function SignedInContent({ session, onSignOut }: { session: SessionRecord; onSignOut: () => void }) {
  return (
    <AppLockGate>
      <ScreenContainer>
        <Screen title="Signed in" width="form">
          <ThemedText>{session.actor.id}</ThemedText>
          <Button variant="secondary" icon="sign-out" block onPress={onSignOut}>
            Sign out
          </Button>
        </Screen>
      </ScreenContainer>
    </AppLockGate>
  );
}
