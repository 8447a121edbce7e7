import { createContext, type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemedText } from '../../../controls/text/ThemedText';

interface MessageListEnds {
  hasOlder: boolean;
  loadingOlder: boolean;
  intro?: ReactNode;
  trailing?: ReactNode;
}

/**
 * Carries what stands at the ends of the list past the list itself, so that a change there does not draw its rows
 * again.
 */
export const MessageListEndsContext = createContext<MessageListEnds>({ hasOlder: false, loadingOlder: false });

export function OldestEnd() {
  const { hasOlder, loadingOlder, intro } = useContext(MessageListEndsContext);
  return (
    <>
      {!hasOlder && intro}
      {(hasOlder || loadingOlder) && <LoadingOlder hidden={!loadingOlder} />}
    </>
  );
}

/**
 * The line keeps its place while it is hidden. A list that changes its length asks for the next page again, and so a
 * page that fails would be asked for without end.
 */
function LoadingOlder({ hidden }: { hidden: boolean }) {
  return (
    <View aria-hidden={hidden} style={hidden && styles.hidden}>
      <ThemedText variant="caption" tone="muted" style={styles.loading}>
        Loading earlier messages…
      </ThemedText>
    </View>
  );
}

export function NewestEnd() {
  const { trailing } = useContext(MessageListEndsContext);
  return trailing ? <View style={styles.trailing}>{trailing}</View> : null;
}

const styles = StyleSheet.create({
  hidden: { opacity: 0 },
  loading: { textAlign: 'center', paddingVertical: 12 },
  trailing: { paddingTop: 8 },
});
