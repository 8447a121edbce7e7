import { Button, Card, IntoView, TextInput, ThemedText } from '@marevo/ui';
import { arrivedAnyway } from '@marevo/ui/writes';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getAssetDeal, reportDealProblem } from '../../api/calls/assetDeals';
import { ChoiceButtons } from '../selling/ChoiceButtons';
import type { DealProps } from './useDeal';

/** Either side can tell Marevo of a problem, in every state of a deal. */
export function ProblemReport({ deal }: DealProps) {
  const [reference, setReference] = useState('');
  const { kind, record, busy, panel, toggle } = deal;
  const isVehicle = kind.vertical === 'MOTORS';
  return (
    <>
      {isVehicle && reference !== '' && (
        <IntoView on={busy ? 0 : reference}>
          <Card style={styles.card}>
            <ThemedText variant="subheading" accessibilityRole="header">
              Problem sent to Marevo
            </ThemedText>
            <ThemedText selectable>{`Reference: ${reference}`}</ThemedText>
            <ThemedText>
              Keep the vehicle papers and proof of payment. Do not confirm receipt if you have not received the vehicle.
            </ThemedText>
          </Card>
        </IntoView>
      )}
      <Button block variant="secondary" disabled={busy} expanded={panel === 'HELP'} onPress={() => toggle('HELP')}>
        {isVehicle && record.dispute ? 'Report another problem' : 'Something is wrong'}
      </Button>
      {panel === 'HELP' && (
        <IntoView>
          <ProblemPanel deal={deal} onReported={setReference} />
        </IntoView>
      )}
    </>
  );
}

function ProblemPanel({ deal, onReported }: DealProps & { onReported: (reference: string) => void }) {
  const { dealId, kind, online, busy, running, record, toggle } = deal;
  const [chosen, choose] = useState<string>();
  const [details, setDetails] = useState('');
  const label = kind.problems.find(([code]) => code === chosen)?.[1];

  const report = () =>
    deal.run('report', async () => {
      if (!chosen || !label) return undefined;
      const more = details.trim();
      const answer = await reportDealProblem(dealId, {
        kind: chosen,
        description: more ? `${label}: ${more}` : label,
      }).catch((error: unknown) =>
        // A second report beside an open one can't be told from it.
        arrivedAnyway(error, async () => !record.dispute && (await getAssetDeal(dealId)).deal.dispute_open && {}),
      );
      const caseId = answer && 'caseId' in answer ? answer.caseId : '';
      onReported(typeof caseId === 'string' ? caseId : '');
      return { tone: 'success', text: 'Problem reported. Marevo will review it. A refund is not yet approved.' };
    });

  return (
    <Card style={styles.card}>
      <ThemedText variant="subheading" accessibilityRole="header">
        What happened?
      </ThemedText>
      <ChoiceButtons block choices={kind.problems} value={chosen} disabled={busy} onChange={choose} />
      <TextInput label="More details (optional)" multiline value={details} onChangeText={setDetails} editable={!busy} />
      <Button block disabled={!online || busy || !chosen} loading={running === 'report'} onPress={report}>
        Report to Marevo
      </Button>
      <Button block variant="secondary" about="problem" disabled={busy} onPress={() => toggle('HELP')}>
        Back
      </Button>
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
