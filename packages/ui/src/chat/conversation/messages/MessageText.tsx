import { StyleSheet } from 'react-native';
import { ThemedText } from '../../../controls/text/ThemedText';

/** The words of a message, alone in its bubble or beside photos. */
export function MessageText({ comfortable, children }: { comfortable: boolean; children: string }) {
  return (
    <ThemedText selectable style={comfortable && styles.large}>
      {children}
    </ThemedText>
  );
}

const styles = StyleSheet.create({ large: { fontSize: 17, lineHeight: 24 } });
