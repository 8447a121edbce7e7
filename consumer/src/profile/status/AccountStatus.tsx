/*
 * Reads the account status and shows it as a summary, a card for each restriction and a card for
 * each verification. The cards' two actions share one `useCustomerWrites`, which tells what is
 * being sent, whether anything is, and what went wrong. After a write, the helpers of
 * `statusAfter` change the cached record, and the cards are drawn again from it without waiting
 * for the next read.
 */
import { AnswerAlert, Button, InlineAlert, QueryState, Screen, Stack, ThemedText } from '@marevo/ui';
import type { SentForm } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { requestRestrictionReview, submitVerification } from '../../api/calls/account';
import { serverMessage } from '../../api/serverMessage';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { backOr } from '../../navigation/params/shellBack';
import type { AccountRestriction, AccountStatusRecord, AccountVerification } from '../../records/account/accountStatus';
import { isRouteOpen } from '../../session/isRouteOpen';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { AccountPolicy0157 } from '../policies/notices/AccountPolicy0157';
import { accountStatusQuery } from './accountStatusQuery';
import { LimitedAccount } from './LimitedAccount';
import { RestrictionCard } from './RestrictionCard';
import { afterReviewRequest, afterStart, hasMoved } from './statusAfter';
import { VerificationCard } from './VerificationCard';

/** Whether the customer's account is limited, and what they can do about it. */
export function AccountStatus({ navigation }: ConsumerScreenProps<'AccountStatus'>) {
  const queries = useQueryClient();
  const query = useQuery(accountStatusQuery);
  const { data: status } = query;
  // The request is still known after the customer has left the page: they must not open a second support case.
  const { running, busy, failureOf, write } = useCustomerWrites({ record: 'account status', query });
  const problem = failureOf();
  // Undefined where Help is closed to this customer. That hides the support button at the bottom
  // and, through `onCases`, the one in the restriction cards.
  const help = isRouteOpen('Help') ? () => navigation.navigate('Help') : undefined;

  // If nothing is cached, the updater returns undefined and `setQueryData` leaves the cache as it
  // is, so no partial record is made up.
  const show = (change: (now: AccountStatusRecord) => AccountStatusRecord) =>
    queries.setQueryData(accountStatusQuery.queryKey, (now) => now && change(now));

  // The id is also the name of the write. `running` is compared with it below, so that the
  // progress shows on the card that was tapped, while `busy` disables the buttons of all cards.
  const askForReview = (restriction: AccountRestriction, message: string, form: SentForm) => {
    const { restriction_id: id } = restriction;
    void write({
      name: id,
      sends: message,
      form,
      send: () => requestRestrictionReview(id, message),
      // Each restriction takes one request, whose words can't be read back: any request counts as this one.
      isDone: (now) => !!now?.restrictions?.some((one) => one.restriction_id === id && one.review_requested_at),
      isFinal: true,
      // Fills in the time of the request only where the record has none, so a time that the server
      // has already sent is kept.
      onDone: () => show((now) => afterReviewRequest(now, restriction)),
      failureText: 'Could not send the review request.',
    });
  };
  // `verification` is the record as it was at the tap, and later reads are compared with it. From
  // FAILED with 2 tries left, PENDING or 1 try left counts as started; FAILED with 2 left does
  // not.
  const start = (verification: AccountVerification) => {
    const { verification_id: id } = verification;
    void write({
      name: id,
      sends: 'START',
      send: () => submitVerification(id),
      // Each start uses up a try, which the record shows.
      isDone: (now) => !!now?.verifications?.some((one) => one.verification_id === id && hasMoved(one, verification)),
      isFinal: true,
      // Compares with the same earlier record, so a newer status that has already been read, such
      // as VERIFIED, isn't set back to PENDING.
      onDone: () => show((now) => afterStart(now, verification)),
      failureText: 'Could not start the verification.',
    });
  };

  // The child of `QueryState` draws nothing, so that component supplies just the loading and error
  // display. The content follows outside it and depends on `status` piece by piece. The account
  // policy and the support button therefore stay on the page even if the status can't be read.
  return (
    <Screen
      title="Account status"
      subtitle="Verification and any restriction on your account"
      back={{ label: 'Back', onPress: () => backOr(navigation, () => navigation.navigate('More')) }}
      width="reading"
    >
      <QueryState
        query={{ ...query, error: new Error(serverMessage(query.error, 'Could not load your account status.')) }}
        skeleton="detail"
      >
        {() => null}
      </QueryState>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      {status && isUnrestricted(status) && (
        <InlineAlert tone="success">Your account is active. There is no restriction on it.</InlineAlert>
      )}
      {status?.headline && <LimitedAccount status={status} headline={status.headline} />}
      {status?.restrictions?.map((restriction) => (
        <RestrictionCard
          key={restriction.restriction_id}
          restriction={restriction}
          busy={busy}
          isSending={running === restriction.restriction_id}
          onAsk={(reason, form) => askForReview(restriction, reason, form)}
          onCases={help}
        />
      ))}
      <Stack gap={3}>
        <ThemedText variant="heading" accessibilityRole="header">
          Verification
        </ThemedText>
        {status && !status.verifications?.length && (
          <ThemedText tone="muted">No verification is needed for your account right now.</ThemedText>
        )}
        {status?.verifications?.map((verification) => (
          <VerificationCard
            key={verification.verification_id}
            verification={verification}
            busy={busy}
            isStarting={running === verification.verification_id}
            onStart={() => start(verification)}
          />
        ))}
      </Stack>
      <AccountPolicy0157 />
      {help && (
        <Button variant="secondary" onPress={help}>
          Contact Marevo Support
        </Button>
      )}
    </Screen>
  );
}

/**
 * A missing list counts as an empty one. One feature with a status other than "AVAILABLE" is
 * enough for false, even if the account is ACTIVE and has no restrictions, so the success message
 * never contradicts a paused feature.
 */
const isUnrestricted = ({ account_state, restrictions, features }: AccountStatusRecord) =>
  account_state === 'ACTIVE' && !restrictions?.length && !features?.some(({ status }) => status !== 'AVAILABLE');
