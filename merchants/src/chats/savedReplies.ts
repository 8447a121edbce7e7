import type { HumanChatApi, HumanChatThread } from '@marevo/ui';
import { formQuery } from '@marevo/ui/client';
import { getLive } from '../api/call';

type Saved = Awaited<ReturnType<NonNullable<HumanChatApi['replyTemplates']>>>;

/** The replies that the shop has saved, filled in for the order of a thread. */
export const savedReplies = ({ order_id }: HumanChatThread) =>
  getLive<Saved>(`/merchants/reply-templates${formQuery({ orderId: order_id })}`);
