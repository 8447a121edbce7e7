import { CHAT_KIND_LABEL, type ChatKind } from './chatKind';

const SIMPLE_LABELS: Record<string, string | undefined> = {
  PARTNER_OFFICER: 'Partner Officer',
  WHOLESALE_ORDER: 'Wholesale',
};

/**
 * Who is on the other side; the simple presentation also names some threads by what they are for. The server may know
 * kinds that are newer than this app.
 */
export const chatLabel = ({
  kind,
  threadKind,
  simple,
}: {
  kind: ChatKind;
  threadKind: string | null;
  simple: boolean;
}) => (simple && SIMPLE_LABELS[threadKind ?? '']) || (CHAT_KIND_LABEL[kind] ?? 'Chat');

/** How chats name an order of which they know only the id. */
export const shortOrderNumber = (orderId: string) => orderId.slice(-6).toUpperCase();

export const caseLabel = (status: string) => `Case ${status.toLowerCase()}`;
