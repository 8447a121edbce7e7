import { formatDateTime, Text, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';

/** Something that happened to an order or a parcel, and when. */
export const EventLine = ({ at, text }: { at: string; text: string }) => (
  <ThemedText variant="bodySmall">
    <Text style={styles.dot}>● </Text>
    {`${formatDateTime(at)} · ${text}`}
  </ThemedText>
);

// A space alone is too narrow beside the dot.
const styles = StyleSheet.create({ dot: { letterSpacing: 3 } });
