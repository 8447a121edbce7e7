import { InlineAlert, IntoView, Stack } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import type { ListingWrites } from './useListingWrites';

interface WriteOutcomeProps {
  writes: ListingWrites;
  name: 'question' | 'visit' | 'saved' | 'report';
  /** Said after a success. */
  done: string;
  /** What helps after a failure. */
  children?: ReactNode;
}

/** What became of the write with this name, if it was the last one. */
export function WriteOutcome({ writes: { work, isDone }, name, done, children }: WriteOutcomeProps) {
  const failure = work.failureOf(name);
  if (failure === undefined && !isDone(name)) return null;
  return (
    <WhenInFront key={failure}>
      {failure === undefined ? (
        <InlineAlert tone="success">{done}</InlineAlert>
      ) : (
        <Stack gap={2}>
          <InlineAlert tone="alert">{failure}</InlineAlert>
          {children}
        </Stack>
      )}
    </WhenInFront>
  );
}

/** Some writes open another screen: what became of them comes into view here once the user is back. */
function WhenInFront({ children }: { children: ReactNode }) {
  const isInFront = useIsFocused();
  const [isShown, setShown] = useState(isInFront);
  if (isInFront && !isShown) setShown(true);
  return isShown && <IntoView>{children}</IntoView>;
}
