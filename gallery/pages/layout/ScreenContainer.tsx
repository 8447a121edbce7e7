/*
 * Shows a form in a container that can be switched between scrolling and fixed, and that can be
 * made to fail on demand. The last button sets a flag that mounts a throwing component, and the
 * container's onHome handler clears it.
 */
import { Button, ScreenContainer, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useState } from 'react';

export const bare = true;

const FIELDS = [
  'Name',
  'Phone',
  'District',
  'Parish',
  'Village',
  'Street',
  'House',
  'Landmark',
  'Second phone',
  'Note',
];

export function Page() {
  const [mode, setMode] = useState<'scroll' | 'fixed'>('scroll');
  // Has to be false again before the content is rendered anew, or the same error is thrown at
  // once.
  const [broken, setBroken] = useState(false);
  return (
    <ScreenContainer
      mode={mode}
      testID="screen"
      onHome={() => setBroken(false)}
      header={<ThemedText variant="title">New customer</ThemedText>}
    >
      {broken && <Broken />}
      <Stack>
        <Button variant="secondary" onPress={() => setMode(mode === 'scroll' ? 'fixed' : 'scroll')}>
          {mode === 'scroll' ? 'Scrolls' : 'Fixed'}
        </Button>
        {FIELDS.map((label) => (
          <TextInput key={label} label={label} />
        ))}
        <Button onPress={() => setBroken(true)}>Break the screen</Button>
      </Stack>
    </ScreenContainer>
  );
}

/**
 * Throws while rendering, because React error boundaries catch errors from rendering but not those
 * from a press handler.
 */
function Broken(): never {
  throw new Error('This screen is broken on purpose');
}
