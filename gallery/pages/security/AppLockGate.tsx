import {
  AppLockGate,
  AppLockSettings,
  ConfirmButton,
  Screen,
  ScreenContainer,
  TextInput,
  ThemedText,
} from '@marevo/ui';

export const bare = true;

/** Switch the lock on, then reload the page or come back from another tab: the browser asks in place of the phone. */
export function Page() {
  return (
    <AppLockGate>
      <ScreenContainer>
        <Screen title="Behind the lock" width="form">
          <ThemedText>What the customer ordered, and for how much.</ThemedText>
          <TextInput label="A note that is not sent yet" />
          <ConfirmButton variant="secondary" confirm={{ title: 'Send the order?', body: 'It costs UGX 84,500.' }}>
            Open a dialog
          </ConfirmButton>
          <AppLockSettings />
        </Screen>
      </ScreenContainer>
    </AppLockGate>
  );
}
