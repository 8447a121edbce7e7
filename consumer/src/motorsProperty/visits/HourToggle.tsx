import { Button } from '@marevo/ui';
import { StyleSheet } from 'react-native';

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
    onPress={() => onChange(!allHours)}
    style={styles.toggle}
  >
    {allHours ? 'Fewer times' : 'Other times'}
  </Button>
);

const styles = StyleSheet.create({ toggle: { alignSelf: 'flex-start' } });
