import { ThemedText } from '@marevo/ui';

/** A line of small print; nothing where there is no text. */
export const Muted = ({ text }: { text?: string | null }) =>
  text ? (
    <ThemedText variant="bodySmall" tone="muted">
      {text}
    </ThemedText>
  ) : null;
