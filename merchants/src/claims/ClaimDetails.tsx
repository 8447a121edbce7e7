/*
 * Shows one claim in full and leads the user through acting on it. Choosing an action stores it
 * together with the claim as it looked then, and a confirmation takes the place of the buttons.
 * Confirming hands both to the shared claims work, along with the typed reason and the form that
 * keeps it. The claims work also supplies the running state and the failure shown at the bottom.
 */
import { AnswerAlert, Button, Stack, ThemedText } from '@marevo/ui';
import { useKeptForm } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { accountKey } from '../api/clientSession';
import type { WholesaleNavigation } from '../navigation/WholesaleScreen';
import { moneyText } from '../records/moneyText';
import type { WholesaleClaim } from '../records/WholesaleClaim';
import { ConfirmClaimAction } from './ConfirmClaimAction';
import { type ClaimAction, claimActions } from './claimActions';
import { type ClaimSide, hasAmount } from './claimState';
import type { ClaimsWork } from './useClaims';

/**
 * Without a name no action has been chosen yet, so the first choice counts as a change.
 */
const NO_REASON: { name?: ClaimAction['name']; text: string } = { text: '' };

interface ClaimDetailsProps {
  /**
   * The claim as it stands now. It may be replaced while a confirmation is open.
   */
  claim: WholesaleClaim;
  claims: ClaimsWork;
}

/** What was reported and answered, and what this side can do about it. */
export function ClaimDetails({ claim, claims }: ClaimDetailsProps) {
  const { side, orderId, mayAct, isFresh, running, failureOf, forgetOutcome, act } = claims;
  // Looked up by claim, so that a failure appears under the problem it belongs to.
  const failure = failureOf(claim.claim_id);
  /** The problem as it stood when the action was chosen. */
  const [asked, setAsked] = useState<{ action: ClaimAction; seen: WholesaleClaim }>();
  // The typed reason for one action. It stays if somebody else was faster and the user has to look again.
  const form = useKeptForm([accountKey('claim'), claim.claim_id], NO_REASON);
  // The form is kept under the account and the claim, so a reason typed for one claim doesn't turn
  // up in another.
  const { values: reason, change, clear } = form;

  const { reason: report, amount_claimed, payout_status, payout_amount, supplier_response, resolution_note } = claim;
  const choose = (action: ClaimAction) => {
    // Keeps the claim as the user saw it. If updated_at differs later, the confirmation is told of
    // the change, while confirming still passes on the version seen here.
    setAsked({ action, seen: claim });
    // Choosing the same action again keeps the typed reason. Another action starts with an empty
    // one, so that words meant for one are not sent with the other.
    if (reason.name === action.name) return;
    clear();
    // Comes after the clearing, which would otherwise wipe the name as well.
    change({ name: action.name });
  };
  /** Keeps the typed reason, but forgets the failure of the last try: the problem itself shows how it stands. */
  const goBack = () => {
    setAsked(undefined);
    forgetOutcome();
  };
  return (
    <Stack gap={2} style={styles.details}>
      <ThemedText>{report}</ThemedText>
      <ThemedText tone="muted">
        {hasAmount(claim) ? `Refund amount requested: ${moneyText(amount_claimed)}` : 'No refund amount set.'}
      </ThemedText>
      {payout_status === 'PAID' && payout_amount && (
        <ThemedText>{`Money sent: ${moneyText(payout_amount)}`}</ThemedText>
      )}
      {supplier_response && <ThemedText>{`Shop: ${supplier_response}`}</ThemedText>}
      {resolution_note && <ThemedText>{`Marevo / report note: ${resolution_note}`}</ThemedText>}
      {!orderId && <SeeOrder id={claim.purchase_order_id} side={side} />}
      {asked ? (
        <ConfirmClaimAction
          action={asked.action}
          hasChanged={asked.seen.updated_at !== claim.updated_at}
          reason={reason.text}
          onReason={(text) => change({ text })}
          disabled={!isFresh || !mayAct}
          isSending={running !== undefined}
          onConfirm={() =>
            act({
              action: asked.action,
              claim: asked.seen,
              reason: reason.text.trim(),
              form,
              // Handed over and not called here, so the confirmation stays open until the claims
              // work closes it.
              close: () => setAsked(undefined),
            })
          }
          onBack={goBack}
        />
      ) : (
        mayAct &&
        claimActions(claim, side).map((action) => (
          <Button
            key={action.name}
            block
            variant="secondary"
            disabled={!isFresh || running !== undefined}
            onPress={() => choose(action)}
          >
            {action.label}
          </Button>
        ))
      )}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
    </Stack>
  );
}

/**
 * Left out when the claims were opened for one order. It uses push, which adds a screen even if an
 * order is already in the stack, so going back returns to this claim.
 */
function SeeOrder(order: { id: string; side: ClaimSide }) {
  const navigation = useNavigation<WholesaleNavigation>();
  return (
    <Button block variant="secondary" onPress={() => navigation.push('PurchaseOrder', order)}>
      See order
    </Button>
  );
}

const styles = StyleSheet.create({ details: { paddingHorizontal: 16, paddingBottom: 16 } });
