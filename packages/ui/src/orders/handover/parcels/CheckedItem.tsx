import { Button } from '../../../controls/buttons/Button';
import { TextInput } from '../../../controls/inputs/TextInput';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Row } from '../../../layout/Row';
import { Stack } from '../../../layout/Stack';
import type { HandoverDecision, HandoverItem } from './handover';
import { needsReason, refusalOf } from './handoverCheck';
import { HANDOVER_DECISION_LABEL } from './handoverLabels';
import { ParcelLine } from './ParcelLine';

const MAX_PHOTOS = 3;

const DECISIONS = Object.entries(HANDOVER_DECISION_LABEL) as [HandoverDecision, string][];

interface CheckedItemProps {
  item: HandoverItem;
  decision?: HandoverDecision;
  note: string;
  /** How many photos there are of the parcel. */
  photos: number;
  counter: boolean;
  /** The check is on its way, or has led to a PIN. */
  isLocked: boolean;
  canAct: boolean;
  isAddingPhoto: boolean;
  canAddPhoto: boolean;
  onDecide: (decision: HandoverDecision) => void;
  onNote: (note: string) => void;
  /** Without it no photos are offered. */
  onAddPhoto?: () => void;
}

/** What the receiver finds about one parcel. */
export function CheckedItem({ item, decision, note, photos, counter, isLocked, canAct, ...props }: CheckedItemProps) {
  const { item_id: id, parcel } = item;
  return (
    <Stack gap={3}>
      {parcel && <ParcelLine parcel={parcel} />}
      <Row gap={2} wrap>
        {DECISIONS.map(([code, label]) => (
          <Button
            key={code}
            size="sm"
            variant={code === decision ? 'primary' : 'secondary'}
            selected={code === decision}
            disabled={!canAct || (code === 'RECEIVED' && refusalOf(item) !== null)}
            testID={`decide-${id}-${code}`}
            onPress={() => props.onDecide(code)}
          >
            {counter && code === 'RECEIVED' ? 'OK — checked' : label}
          </Button>
        ))}
      </Row>
      {decision && decision !== 'RECEIVED' && (
        <TextInput
          id={`note-${id}`}
          label={needsReason(decision) ? 'What is wrong? (required)' : 'Note (optional)'}
          multiline
          editable={!isLocked}
          value={note}
          onChangeText={props.onNote}
        />
      )}
      {needsReason(decision) && props.onAddPhoto && (
        <Row gap={2} wrap>
          <Button
            size="sm"
            variant="secondary"
            icon="camera"
            loading={props.isAddingPhoto}
            disabled={!props.canAddPhoto || photos >= MAX_PHOTOS}
            testID={`photo-${id}`}
            onPress={props.onAddPhoto}
          >
            Add photo
          </Button>
          <ThemedText variant="caption" tone="muted">
            {`${photos} of ${MAX_PHOTOS} photos added. Marevo Operations see them with your note.`}
          </ThemedText>
        </Row>
      )}
    </Stack>
  );
}
