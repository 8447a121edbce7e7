/*
 * Draws one card per option and reports the value of a pressed card to the caller, which keeps the
 * choice.
 */
import { ChoiceCard, Stack } from '@marevo/ui';

interface ChoicesProps {
  options: readonly { value: string; label: string }[];
  /**
   * May be missing or match no option; then no card is selected.
   */
  value?: string;
  onChoose: (value: string) => void;
  disabled: boolean;
}

/** A few answers, one of them chosen. */
export const Choices = ({ options, value, onChoose, disabled }: ChoicesProps) => (
  <Stack gap={2}>
    {options.map((option) => (
      <ChoiceCard
        key={option.value}
        label={option.label}
        selected={option.value === value}
        disabled={disabled}
        onPress={() => onChoose(option.value)}
      />
    ))}
  </Stack>
);
