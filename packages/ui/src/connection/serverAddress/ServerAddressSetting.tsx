import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Pressable } from '../../controls/Pressable';
import { ThemedText } from '../../controls/text/ThemedText';
import { useHighlight } from '../../controls/useHighlight';
import { TOKENS } from '../../theme/tokens';
import { ServerAddressEditor } from './ServerAddressEditor';
import { currentServerAddress } from './serverAddress';

/** One line with the server in use, which opens an editor. Shows nothing in an app that has a fixed server. */
export function ServerAddressSetting({ testID = 'server-address' }: { testID?: string }) {
  const [editing, setEditing] = useState(false);
  const { focusRing, handlers } = useHighlight();
  const address = currentServerAddress();

  if (address === null) return null;
  if (editing) return <ServerAddressEditor address={address} onClose={() => setEditing(false)} testID={testID} />;
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      onPress={() => setEditing(true)}
      {...handlers}
      style={[styles.line, focusRing]}
    >
      <ThemedText variant="caption" tone="muted">
        Server: {address || '(not set)'} ·{' '}
        <ThemedText variant="caption" tone="muted" style={styles.link}>
          Change
        </ThemedText>
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: TOKENS.touchTarget, justifyContent: 'center', alignSelf: 'flex-start', maxWidth: '100%' },
  link: { textDecorationLine: 'underline' },
});
