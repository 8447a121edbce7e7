import { Row, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';

/** Words on the left that may need several lines, and what they cost on the right. */
export const PricedLine = ({ text, price, testID }: { text: string; price?: string; testID?: string }) => (
  <Row gap={3} align="flex-start" testID={testID}>
    <ThemedText style={styles.words}>{text}</ThemedText>
    {price && <ThemedText>{price}</ThemedText>}
  </Row>
);

const styles = StyleSheet.create({ words: { flex: 1 } });
