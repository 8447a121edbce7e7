import { Button } from '../../controls/buttons/Button';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import { IntoView } from '../../layout/IntoView';
import { Stack } from '../../layout/Stack';
import type { useNewAccount } from './useNewAccount';

/** The code from the user's e-mail, without which no payout account changes. */
export function ChangeCode({ form, editable }: { form: ReturnType<typeof useNewAccount>; editable: boolean }) {
  const { sentTo } = form;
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
        {sentTo === undefined ? 'Send code to my email' : 'Send a new code'}
      </Button>
      {sentTo !== undefined && (
        <IntoView>
          <Stack gap={3}>
            <ThemedText variant="bodySmall" tone="muted" testID="financial-account-code-sent">
              {`We sent a 6-digit code to ${sentTo}. It works once and lasts 5 minutes.`}
            </ThemedText>
            <TextInput
              id="financial-account-code"
              label="Code from your email"
              keyboardType="number-pad"
              autoComplete="one-time-code"
              value={form.code}
              onChangeText={form.changeCode}
              editable={editable}
            />
          </Stack>
        </IntoView>
      )}
    </>
  );
}
