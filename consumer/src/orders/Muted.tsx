import { ThemedText } from '@marevo/ui';

/** A line of small print. Draws nothing without a text. */
export const Muted = ({ text }: { text?: string | null }) =>
  text ? (
    <ThemedText variant="bodySmall" tone="muted">
      {text}
    </ThemedText>
  ) : null;
