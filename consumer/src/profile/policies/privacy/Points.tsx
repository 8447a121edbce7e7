/*
 * Draws each statement as a row with a bullet. The text is also the row's key, so a list needs
 * distinct statements.
 */
import { Card, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';

/** Statements as a list with bullets. */
export const Points = ({ items }: { items: readonly string[] }) => (
  <Card>
    <Stack gap={2}>
      {items.map((item) => (
        <Row key={item} gap={2} align="flex-start">
          <ThemedText tone="muted">•</ThemedText>
          <ThemedText style={styles.text}>{item}</ThemedText>
        </Row>
      ))}
    </Stack>
  </Card>
);

/**
 * Lets a long statement wrap beside its bullet.
 */
const styles = StyleSheet.create({ text: { flex: 1 } });
