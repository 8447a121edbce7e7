/*
 * Draws a label with an optional hint, as a small button if there is something to press and
 * otherwise as a badge.
 */
import { Badge, Button } from '@marevo/ui';

interface ChipProps {
  label: string;
  hint?: string;
  /** Without it, the chip is a plain tag. */
  onPress?: () => void;
  disabled?: boolean;
}

export function Chip({ label, hint, onPress, disabled = false }: ChipProps) {
  // "Red" with the hint "2 left" shows as "Red · 2 left", while the button is announced as "Red, 2
  // left".
  const text = hint ? `${label} · ${hint}` : label;
  if (!onPress) return <Badge>{text}</Badge>;
  return (
    <Button
      variant="secondary"
      size="sm"
      accessibilityLabel={hint ? `${label}, ${hint}` : label}
      disabled={disabled}
      onPress={onPress}
    >
      {text}
    </Button>
  );
}
