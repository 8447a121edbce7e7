/*
 * Renders a column of full-width buttons that work as a single choice held by the caller.
 */
import { Button, Stack } from '@marevo/ui';

interface ReasonButtonsProps {
  /**
   * The value is compared with `chosen`, handed to `onChoose` and used as the React key, so no two
   * reasons may share one.
   */
  reasons: readonly (readonly [value: string, label: string])[];
  chosen?: string;
  disabled: boolean;
  onChoose: (value: string) => void;
}

/** Ready reasons, each with a line of its own. */
export const ReasonButtons = ({ reasons, chosen, disabled, onChoose }: ReasonButtonsProps) => (
  <Stack gap={2}>
    {reasons.map(([value, label]) => (
      <Button
        key={value}
        block
        variant={chosen === value ? 'primary' : 'secondary'}
        selected={chosen === value}
        disabled={disabled}
        onPress={() => onChoose(value)}
      >
        {label}
      </Button>
    ))}
  </Stack>
);
