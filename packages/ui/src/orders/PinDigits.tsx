import { StyleSheet } from 'react-native';
import { ThemedText } from '../controls/text/ThemedText';
import { IntoView } from '../layout/IntoView';
import { useNetworkStatus } from '../network/useNetworkStatus';
import { TOKENS } from '../theme/tokens';

interface PinDigitsProps {
  pin: string;
  /** What screen readers say before the single digits. */
  name: string;
  letterSpacing?: number;
  testID?: string;
}

/** How many points "You're offline." takes from the page, with the room below the digits. */
const NOTICE = 100;

/** A PIN that the user reads out to the person who hands the goods over. It stays in sight when the connection goes. */
export function PinDigits({ pin, name, letterSpacing = 8, testID }: PinDigitsProps) {
  const { online } = useNetworkStatus();
  return (
    <IntoView on={online ? 0 : 1} comesLate atMost={NOTICE}>
      <ThemedText
        testID={testID}
        variant="display"
        accessibilityRole="text"
        accessibilityLabel={`${name} ${[...pin].join(' ')}`}
        style={[styles.pin, { letterSpacing }]}
      >
        {pin}
      </ThemedText>
    </IntoView>
  );
}

const styles = StyleSheet.create({ pin: { fontFamily: TOKENS.monoFamily, textAlign: 'center' } });
