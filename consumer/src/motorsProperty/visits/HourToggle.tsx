import { Button } from '@marevo/ui';

interface HourToggleProps {
  /** All hours of the day are offered, not only those at which people meet. */
  allHours: boolean;
  onChange: (allHours: boolean) => void;
  disabled: boolean;
}

export const ALL_HOURS: readonly number[] = Array.from({ length: 24 }, (_, hour) => hour);

export const HourToggle = ({ allHours, onChange, disabled }: HourToggleProps) => (
  <Button
    size="sm"
    variant="secondary"
    icon={allHours ? 'chevron-up' : 'chevron-down'}
    disabled={disabled}
    expanded={allHours}
    onPress={() => onChange(!allHours)}
  >
    {allHours ? 'Fewer times' : 'Other times'}
  </Button>
);
