import { Button } from '@marevo/ui';
import { type ReactNode, useState } from 'react';

/** "Fold" takes a part away as its page does when people leave, and brings it back. */
export function Folding({ children }: { children: ReactNode }) {
  const [isOpen, setOpen] = useState(true);
  return (
    <>
      <Button onPress={() => setOpen(!isOpen)}>Fold</Button>
      {isOpen && children}
    </>
  );
}
