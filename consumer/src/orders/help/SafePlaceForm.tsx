import { Button, Row, Stack, TextInput } from '@marevo/ui';
import type { NewSafePlace } from '../../records/orders/deliveryHelp';

interface SafePlaceFormProps {
  types: readonly { type: string; label: string }[];
  place: NewSafePlace;
  onChange: (place: NewSafePlace) => void;
}

const FIELDS = [
  ['name', 'Name this place (e.g. Office reception)'],
  ['addressReference', 'Where is this place?'],
  ['authorizedPerson', 'Who can take your parcel?'],
  ['accessInstructions', 'Directions (optional)'],
] as const;

/** A place that the office still has to approve. */
export const SafePlaceForm = ({ types, place, onChange }: SafePlaceFormProps) => (
  <Stack gap={3}>
    {types.length > 0 && (
      <Row gap={2} wrap>
        {types.map(({ type, label }) => (
          <Button
            key={type}
            size="sm"
            variant={type === place.type ? 'primary' : 'secondary'}
            selected={type === place.type}
            onPress={() => onChange({ ...place, type })}
          >
            {label}
          </Button>
        ))}
      </Row>
    )}
    {FIELDS.map(([field, label]) => (
      <TextInput
        key={field}
        label={label}
        value={place[field]}
        onChangeText={(text) => onChange({ ...place, [field]: text })}
      />
    ))}
  </Stack>
);
