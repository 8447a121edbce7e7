/*
 * Draws one unit with its kind, state, district and address, and lets a manager change or close it
 * while it is active. The parent holds whether the card is asking: onAsk swaps the two buttons for
 * a question, and a yes hands onClose to closeUnit as the callback of that write.
 */
import { AnswerAlert, Button, Card, Question, Row, Stack, ThemedText } from '@marevo/ui';
import type { BusinessUnit } from '../../../records/business/management';
import type { Management } from '../useManagement';
import type { OpenableRow } from '../useOneOpen';
import { UNIT_KIND_LABELS } from './unitKinds';

interface UnitCardProps extends OpenableRow {
  unit: BusinessUnit;
  canManage: boolean;
  management: Management;
}

export function UnitCard({ unit, canManage, management, isAsking, onChange, onAsk, onClose }: UnitCardProps) {
  // Falsy parts are dropped from the muted line: an active department without a district reads
  // "Department", a closed one "Department · Closed".
  const { name, kind, active, district, address } = unit;
  const { busy, running, failureOf, closeUnit } = management;
  // Looked up by unit id, because that is the name under which useManagement writes both the edit
  // and the closing of a unit. The question shows the failure while isAsking is true and the alert
  // shows it when it is false, so it doesn't appear twice.
  const failure = failureOf(unit.id);
  return (
    <Card>
      <Stack gap={3}>
        <Stack gap={1}>
          <ThemedText variant="subheading">{name}</ThemedText>
          <ThemedText tone="muted">
            {[UNIT_KIND_LABELS[kind], !active && 'Closed', district].filter(Boolean).join(' · ')}
          </ThemedText>
          {address ? <ThemedText>{address}</ThemedText> : null}
        </Stack>
        {canManage && active && !isAsking && (
          <Row gap={2} evenButtons>
            <Button variant="secondary" size="sm" about={name} disabled={busy} onPress={onChange}>
              Change details
            </Button>
            <Button variant="secondary" size="sm" about={name} disabled={busy} onPress={onAsk}>
              Close it
            </Button>
          </Row>
        )}
        {canManage && active && isAsking && (
          <Question
            plain
            title="Close this record? Past records will be kept."
            yes="Yes, close it"
            no="Cancel"
            variant="danger"
            busy={running === unit.id}
            failure={failure}
            onYes={() => void closeUnit(unit, onClose)}
            onNo={onClose}
          />
        )}
        {failure && !isAsking && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      </Stack>
    </Card>
  );
}
