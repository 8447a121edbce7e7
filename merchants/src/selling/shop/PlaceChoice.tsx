import { Button, Row, Select, Stack } from '@marevo/ui';

interface Place {
  id: string;
  /** The words on the button of a chosen place. */
  name: string;
  /** The words in the list. */
  label: string;
}

interface PlaceChoiceProps {
  label: string;
  /** The words in the field, which never shows a chosen place itself. */
  prompt: string;
  places: Place[];
  /** Names a chosen place that is not among `places`. */
  unknown: string;
  chosen: string[];
  onChange: (ids: string[]) => void;
  disabled: boolean;
  isLoading: boolean;
}

/** Lets the shop choose several places out of a list. Choosing one again removes it, as a tap on its button does. */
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
