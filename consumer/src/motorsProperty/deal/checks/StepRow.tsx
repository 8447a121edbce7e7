import { Button, IntoView, Stack, ThemedText } from '@marevo/ui';
import type { AssetDealStep } from '../../../records/assets/AssetDeal';
import { motorCanSubmitStep, motorStepLabel } from '../../dealWords/dealSteps';
import type { Deal } from '../useDeal';
import { EvidencePanel } from './EvidencePanel';

interface StepRowProps {
  deal: Deal;
  step: AssetDealStep;
}

/** One check: how far it is, and a way to send evidence for it. */
export function StepRow({ deal, step }: StepRowProps) {
  const { kind, record, ready, panel, toggle } = deal;
  const { code, required, state, note } = step;
  const title = kind.stepTitle(code);
  const takesEvidence =
    !deal.isOver && !record.dispute && !deal.deal.completion_approved_at && motorCanSubmitStep(state);
  const isOpen = takesEvidence && panel === code;
  return (
    <Stack gap={2}>
      <Stack gap={1}>
        <ThemedText variant="subheading">{required ? title : `${title} (optional)`}</ThemedText>
        <ThemedText tone="muted">{motorStepLabel(state)}</ThemedText>
        {note && <ThemedText>{note}</ThemedText>}
      </Stack>
      {takesEvidence && (
        <Button
          block
          variant="secondary"
          disabled={!ready}
          expanded={isOpen}
          about={title}
          onPress={() => toggle(code)}
        >
          {state === 'EVIDENCE_SUBMITTED' ? 'Add evidence' : 'Submit evidence'}
        </Button>
      )}
      {isOpen && (
        <IntoView>
          <EvidencePanel deal={deal} step={step} />
        </IntoView>
      )}
    </Stack>
  );
}
