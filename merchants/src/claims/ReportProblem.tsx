/*
 * Lets a buyer report a problem in two steps: choose one of the fixed problems, then add words and
 * send. The step follows from the kept form: an empty problem shows the choice, any other value
 * shows the text field. Sending creates a claim through useCardWrites, which gets the claims query
 * of this order as well, so that a report whose answer was lost can be found in the list.
 */
import { AnswerAlert, Button, IntoView, Stack, TextInput, ThemedText } from '@marevo/ui';
import { addedSince, holds, useKeptForm } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { createClaim } from '../api/calls/claims';
import { accountKey } from '../api/clientSession';
import { useMyPermissions } from '../session/capabilities';
import { useBuyer } from '../session/useBuyer';
import { useCardWrites } from '../session/useCardWrites';
import { claimsQuery } from './claimsQuery';
import type { PoProblemsCardProps } from './PoProblemsCard';

/**
 * An empty problem means that nothing is chosen yet, which is what brings up the buttons.
 */
const EMPTY = { problem: '', information: '' };
/**
 * Each text is the button, the heading of the second step and the first part of the reason that is
 * sent, so a new wording also changes what the other side reads.
 */
const PROBLEMS = ['Goods have not arrived', 'Problem with delivery', 'Another order problem'];

/** Reports problems that a count of the goods doesn't show. What the user typed stays until the report has arrived. */
export function ReportProblem({ order, disabled }: Pick<PoProblemsCardProps, 'order' | 'disabled'>) {
  const mayReport = useMyPermissions()?.includes('purchasing.receive') ?? false;
  const { purchase_order_id: id, status } = order;
  const { key } = useBuyer();
  // Built with the same options as the read in ClaimsCard, so for the same side and order both use
  // one cache entry.
  const query = useQuery({ ...claimsQuery({ side: 'BUYER', orderId: id }, key), enabled: mayReport });
  const { write, busy, isDone, failureOf, forgetOutcome } = useCardWrites({
    record: ['report', id],
    query,
    alsoChanges: ['claims'],
    sessionText: 'Check this order again.',
  });
  const form = useKeptForm([accountKey('report'), id], EMPTY);
  const { change } = form;
  const { problem, information } = form.values;
  // Stands after all hooks, since React needs them to run in the same order on every render.
  if (!mayReport || !order.order?.paid || status !== 'ACCEPTED') return null;

  const send = () => {
    // "Goods have not arrived" and " Since Monday " become "Goods have not arrived: Since Monday".
    // Without more information the problem stands alone, with no colon.
    const reason = [problem, information.trim()].filter(Boolean).join(': ');
    // Must be set up before the write, from the claims known at the tap. Otherwise an older report
    // with the same reason could pass for this one.
    const isAdded = addedSince(query.data?.claims, ({ claim_id }) => claim_id);
    void write({
      name: 'report',
      sends: reason,
      form,
      send: () => createClaim(id, { kind: 'DELIVERY_DISPUTE', reason }),
      isDone: ({ claims }) => isAdded(claims, (claim) => holds(claim, { reason }, { reason: (one) => one.reason })),
      isFinal: true,
    });
  };
  /** Leads back to the choice of a problem. The typed words stay, since they may describe another one, too. */
  const goBack = () => {
    form.clear();
    // Comes after the clearing, which would otherwise take the words away again. The text is still
    // at hand from this render.
    change({ information });
  };
  const failure = failureOf('report');
  return (
    <>
      {problem ? (
        <IntoView>
          <Stack gap={3}>
            <ThemedText variant="subheading">{problem}</ThemedText>
            <TextInput
              label="More information (optional)"
              multiline
              maxLength={500}
              value={information}
              onChangeText={(text) => change({ information: text })}
            />
            <ThemedText variant="bodySmall" tone="muted">
              Marevo or the shop will review this report. No money is refunded automatically.
            </ThemedText>
            <Button block disabled={disabled} loading={busy} onPress={send}>
              Send report
            </Button>
            <Button block variant="secondary" disabled={busy} onPress={goBack}>
              Go back
            </Button>
          </Stack>
        </IntoView>
      ) : (
        PROBLEMS.map((text) => (
          <Button
            key={text}
            block
            variant="secondary"
            disabled={disabled}
            onPress={() => {
              change({ problem: text });
              // The outcome of an earlier report must not stand below a newly chosen problem.
              forgetOutcome();
            }}
          >
            {text}
          </Button>
        ))
      )}
      {isDone('report') && <AnswerAlert tone="success">Report sent. Check your problems below.</AnswerAlert>}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
    </>
  );
}
