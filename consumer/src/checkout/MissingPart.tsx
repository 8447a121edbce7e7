import { InlineAlert, IntoView, Stack } from '@marevo/ui';
import type { ReactNode } from 'react';

interface MissingPartProps {
  /** How often "Continue to payment" was tapped while something was missing here. */
  taps: number;
  /** What is missing now; `false` if nothing is. */
  text: string | false;
  children: ReactNode;
}

/** A part without which no order goes out. If it is incomplete, each tap on the button far below brings it into view. */
export const MissingPart = ({ taps, text, children }: MissingPartProps) => (
  <IntoView on={taps}>
    <Stack gap={3}>
      {children}
      {taps > 0 && text && <InlineAlert tone="alert">{text}</InlineAlert>}
    </Stack>
  </IntoView>
);
