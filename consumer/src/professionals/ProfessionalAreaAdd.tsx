import { Button, Stack } from '@marevo/ui';
import { useState } from 'react';
import { AssetAreaPicker } from '../motorsProperty/AssetAreaPicker';

/** Adds one place to a list of them. */
export function ProfessionalAreaAdd({ onAdd }: { onAdd: (place: string) => void }) {
  const [typed, setTyped] = useState('');
  const place = typed.trim();
  const add = () => {
    onAdd(place);
    setTyped('');
  };
  return (
    <Stack gap={2}>
      <AssetAreaPicker label="Add a place" value={typed} onChange={setTyped} />
      <Button block variant="secondary" disabled={place === '' || place.includes(',')} onPress={add}>
        Add place
      </Button>
    </Stack>
  );
}
