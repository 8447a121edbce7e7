import { StyleSheet, View } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ConfirmDialog } from '../../controls/dialogs/ConfirmDialog';
import { ThemedText } from '../../controls/text/ThemedText';
import { useNetworkStatus } from '../../network/useNetworkStatus';
import { TOKENS } from '../../theme/tokens';
import { shortOrderNumber } from '../chatLabels';
import { MerchantChatNotice } from '../photos/MerchantChatNotice';
import type { ChatThreadProps } from './ChatThreadBody';
import { ThreadFooter } from './footer/ThreadFooter';
import type { ThreadHistory } from './history/threadHistory';
import { useOlderMessages } from './history/useOlderMessages';
import type { ShownHistory } from './history/useThread';
import { ThreadMessages } from './messages/ThreadMessages';
import { usePhotoCalls } from './messages/usePhotoCalls';
import { ThreadHeader } from './ThreadHeader';
import type { UnsentChat } from './unsent/UnsentChat';
import { useDeleteThread } from './useDeleteThread';

interface OpenConversationProps extends ChatThreadProps {
  simple: boolean;
  chat: UnsentChat;
  history: ThreadHistory;
  shown: ShownHistory;
  /** The last read has failed, so what is on screen may be old. */
  refreshFailed: boolean;
  onRefresh: () => void;
}

/** A thread that has been read. */
export function OpenConversation(props: OpenConversationProps) {
  const { api, threadId, chat, history, shown, simple, refreshFailed, onRefresh, onBack, onOpenOrder } = props;
  const { thread } = history;
  const { online } = useNetworkStatus();
  const older = useOlderMessages({ api, threadId, history: shown, onOutdated: onRefresh });
  const photoCalls = usePhotoCalls({ api, threadId, history: shown, chat });
  const deletion = useDeleteThread({ api, threadId, chat, onDeleted: onBack });
  const openOrder = thread.order_id && onOpenOrder ? () => onOpenOrder(thread) : undefined;
  return (
    <>
      <ThreadHeader
        thread={thread}
        simple={simple}
        onBack={props.hideBack ? undefined : onBack}
        onOpenOrder={openOrder}
        onDelete={api.remove && deletion.ask}
      />
      <MerchantChatNotice text={thread.notice} />
      {props.renderThreadContext?.(thread)}
      {simple && openOrder && (
        <View style={styles.inset}>
          <Button block variant="secondary" icon="package" onPress={openOrder}>
            {`Open order ${thread.parcel_context?.order_number ?? shortOrderNumber(thread.order_id ?? '')}`}
          </Button>
        </View>
      )}
      {deletion.error && (
        <InlineAlert tone="alert" style={styles.alert}>
          {deletion.error}
        </InlineAlert>
      )}
      {refreshFailed && <RefreshFailed onRefresh={onRefresh} />}
      <ThreadMessages
        chat={chat}
        history={history}
        older={older}
        photoCalls={photoCalls}
        simple={simple}
        renderContext={props.renderMessageContext}
      />
      <ThreadFooter api={api} chat={chat} thread={thread} online={online} simple={simple} />
      <ConfirmDialog
        open={deletion.asking}
        title="Delete this chat for you?"
        body="It disappears from your Chat list only. The other person keeps it, and the chat itself never closes."
        confirmLabel="Delete for me"
        confirmVariant="danger"
        busy={deletion.busy}
        onConfirm={deletion.confirm}
        onCancel={deletion.cancel}
      />
    </>
  );
}

function RefreshFailed({ onRefresh }: { onRefresh: () => void }) {
  return (
    <View style={styles.refresh}>
      <ThemedText variant="caption" tone="muted" accessibilityLiveRegion="polite">
        Could not refresh
      </ThemedText>
      <Button size="sm" variant="secondary" onPress={onRefresh}>
        Try again
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  inset: { padding: TOKENS.space[2] },
  alert: { margin: TOKENS.space[2] },
  refresh: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: TOKENS.space[3],
    padding: TOKENS.space[1],
  },
});
