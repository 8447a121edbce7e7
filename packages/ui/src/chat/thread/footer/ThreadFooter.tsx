import { StyleSheet, View } from 'react-native';
import { Button } from '../../../controls/buttons/Button';
import { useTheme } from '../../../theme/ThemeProvider';
import { TOKENS } from '../../../theme/tokens';
import type { HumanChatApi } from '../../humanChatApi';
import type { HumanChatThread } from '../../humanChatThread';
import type { UnsentChat } from '../unsent/UnsentChat';
import { useUnsent } from '../unsent/useUnsentChat';
import { ClosedNote } from './ClosedNote';
import { FooterNote } from './FooterNote';
import { ThreadComposer } from './ThreadComposer';

export interface ThreadFooterProps {
  api: HumanChatApi;
  chat: UnsentChat;
  thread: HumanChatThread;
  online: boolean;
  simple: boolean;
}

/** Where the user writes, and what stands in the way of it. */
export function ThreadFooter(props: ThreadFooterProps) {
  const { chat, thread } = props;
  const { surface, border } = useTheme();
  const warning = useUnsent(chat, (view) => view.warning);
  const draftProblem = useUnsent(chat, (view) => view.draftProblem);
  const saved = useUnsent(chat, (view) => view.saved);
  const isWaiting = useUnsent(
    chat,
    ({ isKept, messages }) => isKept && messages.some(({ delivery }) => delivery.state === 'queued'),
  );
  const notes = (
    <>
      {warning && <FooterNote text={warning} />}
      {draftProblem && <FooterNote text="This phone could not save your draft. Keep this chat open." />}
      {saved === 'failed' && (
        <Button size="sm" variant="secondary" icon="refresh" onPress={() => void chat.load()}>
          Retry saved messages
        </Button>
      )}
      {isWaiting && <FooterNote text="Saved messages will send when this chat is open and connected." />}
    </>
  );
  return (
    <View style={[styles.footer, { backgroundColor: surface, borderTopColor: border }]}>
      {thread.access === 'OPEN' ? (
        <ThreadComposer {...props}>{notes}</ThreadComposer>
      ) : (
        <>
          {notes}
          <ClosedNote chat={chat} note={thread.access_note || 'This chat is read-only. Its messages stay here.'} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { flexShrink: 1, maxHeight: '70%', gap: TOKENS.space[2], padding: TOKENS.space[2], borderTopWidth: 1 },
});
