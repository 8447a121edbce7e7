/*
 * Shows how far the required checks have come, with the next one in full and the rest behind a
 * button. The steps are split three ways: the buyer's receipt gets a line of text, the next check
 * comes first, and the others follow the button when asked for. Each check is drawn by StepRow,
 * and the texts depend on whether a vehicle or a property is sold.
 */
import { Button, Card, countOf, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { AssetDealStep } from '../../../records/assets/AssetDeal';
import { isReceiptStep, motorStepLabel, openChecks } from '../../dealWords/dealSteps';
import type { DealProps } from '../useDeal';
import { StepRow } from './StepRow';

/**
 * The property advice begins with a space because it is joined directly to the end of a sentence;
 * the empty one for vehicles adds nothing.
 */
const TEXTS = {
  MOTORS: {
    title: 'Vehicle checks and ownership transfer',
    advice: '',
    done: 'Required evidence checks are accepted.',
    show: 'See all checks',
    hide: 'Hide all checks',
  },
  PROPERTY: {
    title: 'Property checks and ownership transfer',
    advice: ' Verify possession and the legal transfer separately before confirming receipt.',
    done: 'All required evidence checks are accepted.',
    show: 'See full checklist',
    hide: 'Hide full checklist',
  },
};

/** What must be shown or done before the seller gets the money: the next check, and all others on demand. */
export function ChecksCard({ deal }: DealProps) {
  const [showsAll, setShowsAll] = useState(false);
  const { kind, panel } = deal;
  const texts = TEXTS[kind.vertical];
  const steps = deal.steps ?? [];
  const open = openChecks(steps).length;
  const receipt = steps.find(isReceiptStep);
  // Can be empty while checks are still open. For a vehicle that reads as Marevo checking the
  // papers, and with no open check as all done.
  const next = kind.nextCheck(steps);
  // The check that somebody is writing about stays, even if another check has become the next one.
  const others = steps.filter((step) => !isReceiptStep(step) && step !== next && (showsAll || step.code === panel));
  // The rows share one array with the button and are keyed by code, so a check that moves from
  // next to the others keeps its component and state. No step may have the code "all", which is
  // the button's key.
  const row = (step: AssetDealStep) => <StepRow key={step.code} deal={deal} step={step} />;
  return (
    <Card style={styles.card}>
      <ThemedText variant="heading">{texts.title}</ThemedText>
      <ThemedText tone="muted">
        {`${countOf(open, 'required check still needs', 'required checks still need')} acceptance. Submitting documents is not proof of ownership transfer.${texts.advice}`}
      </ThemedText>
      {receipt && <ThemedText>{`Buyer receipt: ${motorStepLabel(receipt.state || 'PENDING')}`}</ThemedText>}
      {!next && (
        <ThemedText variant="label">
          {kind.vertical === 'MOTORS' && open > 0 ? 'Marevo is checking the required papers.' : texts.done}
        </ThemedText>
      )}
      {[
        next && row(next),
        <Button key="all" block variant="secondary" expanded={showsAll} onPress={() => setShowsAll(!showsAll)}>
          {showsAll ? texts.hide : texts.show}
        </Button>,
        ...others.map(row),
      ]}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
