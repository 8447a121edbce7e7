/*
 * Renders two buttons for beginning a conversation, with any start error below them. The support
 * button reopens a half-written conversation if there is one and otherwise starts a new one; both
 * paths end in `open`, which navigates to the support thread. The merchant button creates nothing
 * itself and leads to the shop search. It is disabled while a support chat is being started, so
 * that the two navigations don't compete.
 */
import { AnswerAlert, Button } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { startSupportConversation } from '../../api/calls/support';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useStartChat } from '../start/useStartChat';
import { useHalfWritten } from '../support/halfWritten';

/** The two ways to begin a conversation. */
export function ChatActions() {
  const navigation = useNavigation<ConsumerNavigation>();
  const open = (conversationId: string) => navigation.navigate('SupportThread', { conversationId });
  const { busy, error, startChat } = useStartChat({
    kind: 'SUPPORT',
    start: startSupportConversation,
    onStarted: open,
    notStarted: 'Could not start the chat. Try again when you are online.',
  });
  // A non-empty value is the id of an existing conversation. It takes precedence over `startChat`,
  // so pressing the button again doesn't create a second conversation beside it.
  const halfWritten = useHalfWritten();

  return (
    <View style={styles.actions}>
      <View style={styles.row}>
        <Button
          variant="secondary"
          icon="support"
          loading={busy}
          onPress={() => (halfWritten ? open(halfWritten) : startChat())}
          style={styles.button}
        >
          Marevo Support
        </Button>
        <Button
          variant="secondary"
          icon="store"
          disabled={busy}
          onPress={() => navigation.navigate('MerchantSearch')}
          style={styles.button}
        >
          Chat with a merchant
        </Button>
      </View>
      {error && <AnswerAlert tone="alert">{error}</AnswerAlert>}
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { gap: 8 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { flexGrow: 1 },
});
