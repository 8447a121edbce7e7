/*
 * Passes a `ListRow` its subtitle as an element of its own instead of a string, and no subtitle at
 * all when the text is empty or missing.
 */
import { ListRow, ThemedText } from '@marevo/ui';
import type { ComponentProps } from 'react';

interface WholeTextRowProps extends Omit<ComponentProps<typeof ListRow>, 'subtitle'> {
  text?: string | null;
}

/** A row whose text is shown to its end. */
export const WholeTextRow = ({ text, ...row }: WholeTextRowProps) => (
  <ListRow
    {...row}
    subtitle={
      text ? (
        <ThemedText variant="bodySmall" tone="muted">
          {text}
        </ThemedText>
      ) : undefined
    }
  />
);
