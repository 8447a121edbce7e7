/*
 * Draws one restriction with its dates, and below them either the request already made or a form
 * to make one. `review_requested_at` chooses between the two, whether it came from the server or
 * was filled in locally after sending. The card sends nothing itself: it hands the words and the
 * form to `onAsk`.
 */
import { Button, Card, formatDate, Stack, TextInput, ThemedText } from '@marevo/ui';
import type { SentForm } from '@marevo/ui/writes';
import type { AccountRestriction } from '../../records/account/accountStatus';
import { useCustomerForm } from '../../shared/useCustomerForm';

interface RestrictionCardProps {
  restriction: AccountRestriction;
  /** Something is being sent, for this restriction or another one. */
  busy: boolean;
  /**
   * Concerns this restriction alone and puts the progress on its button, whereas `busy` only
   * disables it.
   */
  isSending: boolean;
  /**
   * The reason may be empty, since the field is optional.
   */
  onAsk: (reason: string, form: SentForm) => void;
  /** Left out if support can't be opened. */
  onCases?: () => void;
}

/** What is restricted, until when, and the customer's way to have it looked at again. */
export function RestrictionCard({ restriction, busy, isSending, onAsk, onCases }: RestrictionCardProps) {
  // The restriction's id is part of the form's name, which keeps the reasons typed on two cards
  // apart.
  const form = useCustomerForm(`restriction ${restriction.restriction_id}`, { reason: '' });
  const { message, required_action_text, expires_at, review_at, review_requested_at, review_support_case_id } =
    restriction;
  // Right after sending, the local record has the date of the request but no case id yet, so the
  // button to the support cases appears only after a later read brings the id, and only if
  // `onCases` is given.
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText>{message}</ThemedText>
        {required_action_text && <ThemedText variant="subheading">{`What to do: ${required_action_text}`}</ThemedText>}
        {expires_at && <ThemedText>{`Ends on ${formatDate(expires_at)} unless it is lifted earlier.`}</ThemedText>}
        {review_at && <ThemedText>{`Marevo will review it by ${formatDate(review_at)}.`}</ThemedText>}
        {review_requested_at ? (
          <>
            <ThemedText>{`You asked for a review on ${formatDate(review_requested_at)}.`}</ThemedText>
            {review_support_case_id && onCases && (
              <Button variant="secondary" onPress={onCases}>
                Open my support cases
              </Button>
            )}
          </>
        ) : (
          <>
            <TextInput
              label="If you believe this is a mistake, tell us why (optional)"
              multiline
              value={form.values.reason}
              onChangeText={(reason) => form.change({ reason })}
            />
            <Button about={message} loading={isSending} disabled={busy} onPress={() => onAsk(form.values.reason, form)}>
              Ask for a review
            </Button>
          </>
        )}
      </Stack>
    </Card>
  );
}
