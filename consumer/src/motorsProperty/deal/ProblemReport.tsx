/*
 * Lets either side report a problem and keeps the reference of the report in view. The outer
 * component holds the reference and the button that opens the panel; the panel collects a kind of
 * problem and optional details, sends them through `deal.write`, and passes the case id up. The
 * two use separate forms, so the reference does not depend on the draft or on the panel staying
 * open.
 */
import { Button, Card, IntoView, TextInput, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { reportDealProblem } from '../../api/calls/assetDeals';
import { AskBeforeLeaving } from '../../shared/AskBeforeLeaving';
import { ClosingButton } from '../../shared/ClosingButton';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { ChoiceButtons } from '../selling/ChoiceButtons';
import { PanelAnswer } from './PanelAnswer';
import type { DealProps } from './useDeal';

/** Either side can tell Marevo of a problem, in every state of a deal. */
export function ProblemReport({ deal }: DealProps) {
  const { dealId, kind, record, busy, panel, toggle } = deal;
  // Stored under a key of its own, apart from the `problem` draft below, so clearing that draft
  // leaves the reference alone.
  const { values, change } = useCustomerForm(`reported ${dealId}`, { reference: '' });
  const { reference } = values;
  const isVehicle = kind.vertical === 'MOTORS';
  return (
    <>
      {isVehicle && reference !== '' && (
        <Card style={styles.card}>
          <ThemedText variant="heading">Problem sent to Marevo</ThemedText>
          <ThemedText selectable>{`Reference: ${reference}`}</ThemedText>
          <ThemedText>
            Keep the vehicle papers and proof of payment. Do not confirm receipt if you have not received the vehicle.
          </ThemedText>
        </Card>
      )}
      <Button block variant="secondary" disabled={busy} expanded={panel === 'HELP'} onPress={() => toggle('HELP')}>
        {isVehicle && record.dispute ? 'Report another problem' : 'Something is wrong'}
      </Button>
      {panel === 'HELP' && (
        <IntoView>
          <ProblemPanel deal={deal} onReported={(caseId) => change({ reference: caseId })} />
        </IntoView>
      )}
    </>
  );
}

/**
 * Mounted only while the 'HELP' panel is open. That is why the reference goes up through
 * `onReported` instead of being kept here.
 */
function ProblemPanel({ deal, onReported }: DealProps & { onReported: (reference: string) => void }) {
  // Takes `online` where the other panels take `ready`: a report needs a connection and no running
  // write, but does not wait for the deal's readiness.
  const { dealId, kind, online, busy, running, toggle } = deal;
  const form = useCustomerForm(`problem ${dealId}`, { chosen: '', details: '' });
  const { chosen, details } = form.values;
  // Each problem is a pair of code and label. With nothing chosen, or a code that this kind of
  // deal does not list, the label is undefined and `report` stops at once.
  const label = kind.problems.find(([code]) => code === chosen)?.[1];
  const isSending = running === 'report';
  // Only the details count as work to lose; a chosen problem alone can be left without a question.
  const isUnsaved = details.trim() !== '';

  const report = () => {
    if (!label) return;
    const more = details.trim();
    // The code goes out as `kind` and the words as `description`. A label L with the details "  no
    // papers " gives "L: no papers"; with blank details it gives just "L", without a trailing
    // colon.
    const problem = { kind: chosen, description: more ? `${label}: ${more}` : label };
    deal.write({
      name: 'report',
      sends: problem,
      form,
      send: () => reportDealProblem(dealId, problem),
      // An open problem may be an earlier one, or the other side's: the deal never shows whose words it holds.
      isDone: ({ deal: now }) => (now.dispute_open || now.closed_at || now.withdrawn_at ? 'unknown' : false),
      isFinal: true,
      // An answer without a textual case id becomes an empty reference, for which the card above
      // is not shown.
      onDone: (answer) => onReported(typeof answer?.caseId === 'string' ? answer.caseId : ''),
      // Names the reference here, too: its card stands far from this text.
      done: (answer) =>
        [REPORTED, kind.vertical === 'MOTORS' && answer?.caseId && `Reference: ${answer.caseId}`]
          .filter(Boolean)
          .join(' '),
    });
  };

  return (
    <Card style={styles.card}>
      <AskBeforeLeaving when={isUnsaved && !isSending} onLeave={form.clear} />
      <ThemedText variant="heading">What happened?</ThemedText>
      <ChoiceButtons
        block
        choices={kind.problems}
        value={chosen}
        disabled={busy}
        onChange={(code) => form.change({ chosen: code })}
      />
      <TextInput
        label="More details (optional)"
        multiline
        value={details}
        onChangeText={(text) => form.change({ details: text })}
        editable={!busy}
      />
      <PanelAnswer deal={deal} name="report" />
      <Button block disabled={!online || busy || !chosen} loading={isSending} onPress={report}>
        Report to Marevo
      </Button>
      <ClosingButton block about="problem" disabled={busy} isUnsaved={isUnsaved} onPress={() => toggle('HELP')}>
        Back
      </ClosingButton>
    </Card>
  );
}

/**
 * Can stand below its use because `done` reads it only after a report has been answered, long
 * after the module has loaded.
 */
const REPORTED = 'Problem reported. Marevo will review it. A refund is not yet approved.';

const styles = StyleSheet.create({ card: { gap: 12 } });
