/*
 * Shows one reported problem, its amount and refund, and lets the user send it to support or
 * withdraw it. Both go through open.step under a name of this claim, and the shared open object
 * then tells which button is loading, which question is open and what the outcome was. Withdrawing
 * asks first; asking for support does not.
 */
import { Button, Card, formatMoneyText, Question, Stack, ThemedText } from '@marevo/ui';
import { path } from '@marevo/ui/client';
import type { BusinessOrderClaim } from '../../records/business/orders';
import { StepOutcome } from '../page/StepOutcome';
import { businessOrderText } from './businessOrderText';
import { type OrderPartProps, takesActions } from './useBusinessOrder';

interface ClaimCardProps extends OrderPartProps {
  claim: BusinessOrderClaim;
}

/** A problem that was reported with the goods. */
export function ClaimCard({ claim, order, open }: ClaimCardProps) {
  const { id, number, updatedAt, refundStatus, payoutStatus } = claim;
  // The claim id is part of each name because all the cards of an order share one open object.
  // Claim c1 has "support c1" and "withdraw c1", so its loading mark and outcome do not appear on
  // the card of another claim.
  const names = { ESCALATE: `support ${id}`, WITHDRAW: `withdraw ${id}` };
  const isAsked = open.asked === names.WITHDRAW;
  const isOpen = takesActions(order);

  const change = async (action: keyof typeof names, status: string) => {
    // Finds this claim again in a newer copy of the order, or undefined if it is no longer there.
    const claimIn = (now: typeof order) => now.claims.find((one) => one.id === id);
    await open.step({
      name: names[action],
      sends: action,
      action: `claims/${path`${id}`}`,
      body: { action, updatedAt },
      // The change counts as made once the order shows the wanted status, whichever answer brought
      // that news.
      isDone: (now) => claimIn(now)?.status === status,
      // An equal updatedAt means that nobody has changed the claim since the user saw it. The same
      // value goes out in the body.
      isAsSeen: (now) => claimIn(now)?.updatedAt === updatedAt,
    });
    // Comes after the step and not before it: the question has to stay open while the request
    // runs, or its busy mark would vanish.
    open.ask(undefined);
  };

  return (
    <Card>
      <Stack gap={2} evenButtons>
        <ThemedText variant="subheading">{`Problem ${number} · ${businessOrderText(claim.kind)}`}</ThemedText>
        <ThemedText>
          {`${claim.quantity} · ${formatMoneyText(claim.amount)} · ${businessOrderText(claim.status)}`}
        </ThemedText>
        {refundStatus ? (
          <ThemedText tone="muted">
            {`Refund: ${businessOrderText(refundStatus)}${payoutStatus ? ` — ${businessOrderText(payoutStatus)}` : ''}`}
          </ThemedText>
        ) : null}
        {isOpen && claim.canEscalate && !isAsked && (
          <Button
            about={number}
            disabled={open.busy}
            loading={open.running === names.ESCALATE}
            onPress={() => void change('ESCALATE', 'ESCALATED')}
          >
            Ask support to help
          </Button>
        )}
        {isOpen &&
          claim.canWithdraw &&
          (isAsked ? (
            <Question
              plain
              title="Withdraw this problem report?"
              text="It will close without a new refund."
              yes="Confirm withdrawal"
              no="Go back"
              disabled={open.busy}
              busy={open.running === names.WITHDRAW}
              onYes={() => void change('WITHDRAW', 'WITHDRAWN')}
              onNo={() => open.ask(undefined)}
            />
          ) : (
            <Button variant="secondary" about={number} disabled={open.busy} onPress={() => open.ask(names.WITHDRAW)}>
              Withdraw report
            </Button>
          ))}
        <StepOutcome
          work={open}
          done={{ [names.ESCALATE]: 'Problem sent for review.', [names.WITHDRAW]: 'Problem report withdrawn.' }}
        />
      </Stack>
    </Card>
  );
}
