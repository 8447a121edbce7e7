import type { TabItem } from '../../controls/tabs/tabItem';
import { CHAT_KIND_LABEL, type ChatKind } from '../chatKind';
import type { ChatInboxProps } from './chatInboxProps';

/** Everything, what is new, the assistant's conversations, or those with one kind of people. */
export type InboxFilter = '' | 'NEW' | 'AI' | ChatKind;

const OF_RESTAURANTS: readonly ChatKind[] = ['CUSTOMER', 'SUPPORT', 'RIDER'];
const PLAIN_LABEL: Partial<Record<ChatKind, string>> = { CUSTOMER: 'Customers', RIDER: 'Delivery', FACILITY: 'PUDO' };

export function inboxTabs(inbox: ChatInboxProps): (TabItem & { key: InboxFilter })[] {
  const { kinds, simple, assistant, restaurant } = inbox;
  const shown = restaurant ? kinds.filter((kind) => OF_RESTAURANTS.includes(kind)) : kinds;
  return [
    { key: '', label: 'All' },
    ...(simple ? [{ key: 'NEW', label: 'New' } as const] : []),
    ...(assistant ? [{ key: 'AI', label: 'Marevo AI' } as const] : []),
    ...shown.map((kind) => ({ key: kind, label: (simple && plainLabel(kind, inbox)) || CHAT_KIND_LABEL[kind] })),
  ];
}

function plainLabel(kind: ChatKind, { directStart, directStartOnly }: ChatInboxProps): string | undefined {
  if (kind === 'MERCHANT') return directStart || directStartOnly ? 'Merchants' : 'Wholesale';
  return PLAIN_LABEL[kind];
}
