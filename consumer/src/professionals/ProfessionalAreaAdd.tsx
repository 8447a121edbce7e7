import { Button, Stack } from '@marevo/ui';
import { AssetAreaPicker } from '../motorsProperty/AssetAreaPicker';

interface ProfessionalAreaAddProps {
  /** What is chosen or typed, and not added yet. */
  value: string;
  onChange: (place: string) => void;
  onAdd: (place: string) => void;
}

/** Adds one place to a list of them. */
export function ProfessionalAreaAdd({ value, onChange, onAdd }: ProfessionalAreaAddProps) {
  const place = value.trim();
  const add = () => {
    onAdd(place);
    onChange('');
  };
  return (
    <Stack gap={2}>
      <AssetAreaPicker label="Add a place" value={value} onChange={onChange} />
      <Button block variant="secondary" disabled={place === '' || place.includes(',')} onPress={add}>
        Add place
      </Button>
    </Stack>
  );
}
