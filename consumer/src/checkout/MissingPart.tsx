import { InlineAlert, IntoView, Stack } from '@marevo/ui';
import type { ReactNode } from 'react';

interface MissingPartProps {
  /** How often the user was led here by "Continue to payment", or the line below it. */
  taps: number;
  /** What is missing now, if nothing else here says so. */
  text?: string | false;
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
