import { Button, Row, Select, Stack } from '@marevo/ui';

interface Place {
  id: string;
  /** On the button of a chosen place. */
  name: string;
  /** In the list. */
  label: string;
}

interface PlaceChoiceProps {
  label: string;
  /** Stands in the field, which holds no choice itself. */
  prompt: string;
  places: Place[];
  /** Names a chosen place that is not among them. */
  unknown: string;
  chosen: string[];
  onChange: (ids: string[]) => void;
  disabled: boolean;
  isLoading: boolean;
}

/** Several places out of a list. Choosing one again takes it away, as its button does. */
export function PlaceChoice({
  label,
  prompt,
  places,
  unknown,
  chosen,
  onChange,
  disabled,
  isLoading,
}: PlaceChoiceProps) {
  const toggle = (id: string) => {
    if (id) onChange(chosen.includes(id) ? chosen.filter((one) => one !== id) : [...chosen, id]);
  };
  return (
    <Stack gap={2}>
      <Select
        searchable
        label={label}
        options={[{ value: '', label: prompt }, ...places.map((place) => ({ value: place.id, label: place.label }))]}
        value=""
        disabled={disabled || isLoading}
        onValueChange={toggle}
      />
      {chosen.length > 0 && (
        <Row wrap gap={2}>
          {chosen.map((id) => (
            <Button key={id} size="sm" variant="secondary" disabled={disabled} onPress={() => toggle(id)}>
              {`${places.find((place) => place.id === id)?.name ?? unknown} ×`}
            </Button>
          ))}
        </Row>
      )}
    </Stack>
  );
}
