import { CHAT_AVATAR_KIND } from '../chatKind';
import { caseLabel, chatLabel, shortOrderNumber } from '../chatLabels';
import { Avatar } from '../conversation/Avatar';
import { ChatIconButton } from '../conversation/ChatIconButton';
import { ConversationHeader } from '../conversation/ConversationHeader';
import type { HumanChatThread } from '../humanChatThread';

interface ThreadHeaderProps {
  thread: HumanChatThread;
  simple: boolean;
  onBack?: () => void;
  onOpenOrder?: () => void;
  onDelete?: () => void;
}

/** Whom the user talks with, and about what. */
export function ThreadHeader({ thread, simple, onBack, onOpenOrder, onDelete }: ThreadHeaderProps) {
  const { kind: threadKind, counterpart, counterpart_type: kind, order_id, support_status } = thread;
  const order = thread.parcel_context?.order_number ?? (order_id && shortOrderNumber(order_id));
  const subject = thread.subject || (order && `Order ${order}`);
  const subtitle = [chatLabel({ kind, threadKind, simple }), subject, support_status && caseLabel(support_status)];
  return (
    <ConversationHeader
      title={counterpart}
      subtitle={subtitle.filter(Boolean).join(' · ')}
      avatar={
        <Avatar
          name={counterpart}
          kind={CHAT_AVATAR_KIND[kind]}
          imageUrl={thread.counterpart_avatar_url}
          size={simple ? 48 : 36}
        />
      }
      onBack={onBack}
      backLabel="Back to Chat"
      actions={
        <>
          {onOpenOrder && !simple && <ChatIconButton icon="package" label="Open order" onPress={onOpenOrder} />}
          {onDelete && <ChatIconButton icon="trash" label="Delete this chat for me only" onPress={onDelete} />}
        </>
      }
    />
  );
}
