import type { ChatKind } from '../chatKind';
import type { InboxFilter } from './inboxFilter';

interface EmptyInbox {
  search: string;
  filter: InboxFilter;
  restaurant: boolean;
  kinds: readonly ChatKind[];
  hasSupport: boolean;
  /** A button above the list starts a chat with somebody. */
  hasContacts: boolean;
}

/** What the inbox says if it has no rows. */
export function emptyInbox({ search, filter, ...inbox }: EmptyInbox) {
  if (search) {
    return {
      icon: 'search',
      title: 'No conversations match your search',
      description: inbox.restaurant
        ? 'Try another name or order number.'
        : 'Search looks at names, messages and order numbers.',
    } as const;
  }
  const title = filter === 'NEW' ? 'No new chats' : filter ? 'Nothing here yet' : 'No conversations yet';
  return { icon: 'chats', title, description: howChatsStart(inbox) } as const;
}

function howChatsStart({ restaurant, kinds, hasSupport, hasContacts }: Omit<EmptyInbox, 'search' | 'filter'>): string {
  if (restaurant) {
    const help = hasSupport ? ' For help, tap Talk to Marevo.' : '';
    return `Open a food order to message the customer or delivery partner.${help}`;
  }
  const help = hasContacts && 'Use the contact buttons above for help.';
  // The support and the agent network are no part of an order.
  const isAboutOrders = kinds.some((kind) => kind !== 'SUPPORT' && kind !== 'AGENT');
  const start = isAboutOrders && 'Chats about an order, delivery or parcel start from that order.';
  return [start, help].filter(Boolean).join(' ');
}
