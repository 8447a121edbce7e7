import { formatDateTime, Row, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';

/** Something that happened to an order or a parcel, and when. */
export const EventLine = ({ at, text }: { at: string; text: string }) => (
  <Row gap={2} align="flex-start">
    <ThemedText variant="bodySmall">●</ThemedText>
    <ThemedText variant="bodySmall" style={styles.text}>
      {`${formatDateTime(at)} · ${text}`}
    </ThemedText>
  </Row>
);

const styles = StyleSheet.create({ text: { flex: 1 } });
