import { type ReactNode, useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { Stack } from '../../layout/Stack';
import { FormStage } from '../fields/FormStage';

interface FoldedFacilityProps {
  name: string;
  children: ReactNode;
}

/** One facility of many. Its card is made when it is first opened, and keeps what was typed when it is folded again. */
export function FoldedFacility({ name, children }: FoldedFacilityProps) {
  const [state, setState] = useState<'new' | 'open' | 'folded'>('new');
  const isOpen = state === 'open';
  return (
    <Stack>
      <Button block variant="secondary" expanded={isOpen} onPress={() => setState(isOpen ? 'folded' : 'open')}>
        {name}
      </Button>
      {state !== 'new' && <FormStage visible={isOpen}>{children}</FormStage>}
    </Stack>
  );
}
