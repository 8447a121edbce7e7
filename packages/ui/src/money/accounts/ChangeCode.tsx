import { CODE_IN_DOUBT } from '../../account/sentCode/codeInDoubt';
import { Button } from '../../controls/buttons/Button';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import { IntoView } from '../../layout/IntoView';
import { Stack } from '../../layout/Stack';
import type { useNewAccount } from './useNewAccount';

/** The code from the user's e-mail, without which no payout account changes. */
export function ChangeCode({ form }: { form: ReturnType<typeof useNewAccount> }) {
  const { sent } = form;
  return (
    <>
      <Button
        variant="secondary"
        block
        loading={form.sendingCode}
        disabled={!form.maySendCode}
        onPress={form.sendCode}
        testID="financial-account-send-code"
      >
        {sent?.to ? 'Send a new code' : 'Send code to my email'}
      </Button>
      {sent && (
        <IntoView>
          <Stack gap={3}>
            <ThemedText variant="bodySmall" tone="muted" testID="financial-account-code-sent">
              {sent.to ? `We sent a 6-digit code to ${sent.to}. It works once and lasts 5 minutes.` : CODE_IN_DOUBT}
            </ThemedText>
            <TextInput
              id="financial-account-code"
              label="Code from your email"
              keyboardType="number-pad"
              autoComplete="one-time-code"
              value={form.code}
              onChangeText={form.changeCode}
              editable={form.mayTypeCode}
            />
          </Stack>
        </IntoView>
      )}
    </>
  );
}
