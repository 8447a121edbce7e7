import { ThemedText, TOKENS } from '@marevo/ui';
import { StyleSheet } from 'react-native';

interface PinDigitsProps {
  pin: string;
  /** What screen readers say before the single digits. */
  name: string;
}

/** A PIN to read out to whoever hands the goods over. */
export const PinDigits = ({ pin, name }: PinDigitsProps) => (
  <ThemedText
    variant="display"
    accessibilityRole="text"
    accessibilityLabel={`${name} ${[...pin].join(' ')}`}
    style={styles.pin}
  >
    {pin}
  </ThemedText>
);

const styles = StyleSheet.create({
  pin: { fontFamily: TOKENS.monoFamily, letterSpacing: 8, textAlign: 'center' },
});
