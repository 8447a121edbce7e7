import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import type { GoogleLinkState } from './useGoogleLink';

/** Says which Google account opens this one, or offers to link one. */
export function GoogleLinkPanel({ state }: { state: GoogleLinkState }) {
  const { linked, destination, busy, message, link } = state;
  return (
    <Stack gap={3}>
      <ThemedText variant="bodySmall" tone="muted">
        {linked
          ? `This account signs in with ${destination || 'your Google account'}, in every Marevo app. It cannot be unlinked, because Google is the only way in — ask Marevo support to move the account to a different Google account.`
          : 'This account has no Google account linked yet, so it cannot sign in again once you sign out. Link one now; we will ask you to confirm it is you first.'}
      </ThemedText>
      {message && (
        <AnswerAlert tone={message.tone} testID="google-link-message">
          {message.text}
        </AnswerAlert>
      )}
      {!linked && (
        <Button loading={busy} onPress={link} testID="google-link">
          Link Google account
        </Button>
      )}
    </Stack>
  );
}
