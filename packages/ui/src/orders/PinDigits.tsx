import { StyleSheet } from 'react-native';
import { ThemedText } from '../controls/text/ThemedText';
import { TOKENS } from '../theme/tokens';

interface PinDigitsProps {
  pin: string;
  /** What screen readers say before the single digits. */
  name: string;
  letterSpacing?: number;
  testID?: string;
}

/** A PIN to read out to whoever hands the goods over. */
export const PinDigits = ({ pin, name, letterSpacing = 8, testID }: PinDigitsProps) => (
  <ThemedText
    testID={testID}
    variant="display"
    accessibilityRole="text"
    accessibilityLabel={`${name} ${[...pin].join(' ')}`}
    style={[styles.pin, { letterSpacing }]}
  >
    {pin}
  </ThemedText>
);

const styles = StyleSheet.create({ pin: { fontFamily: TOKENS.monoFamily, textAlign: 'center' } });
