/*
 * Maps a chat entry to what the list needs: its label, its avatar kind, its filter tab and the
 * screen that opens it. Everything here is constant data or a pure function of the entry. The two
 * `Record` maps are keyed by the kind, so a kind added to the API type won't compile until both
 * have it; the filter tabs have no such check.
 */
import { type AvatarKind, codeWords } from '@marevo/ui';
import { BRAND_NAMES } from '@marevo/ui/brandNames';
import type { ConsumerChatEntry } from '../../api/calls/chats';
import type { ScreenTarget } from '../../navigation/openScreen';

type Kind = ConsumerChatEntry['kind'];

const CONSUMER_CHAT_KIND_LABEL: Record<Kind, string> = {
  AI: 'AI',
  MERCHANT: 'Merchant',
  SUPPORT: 'Support',
  RIDER: 'Delivery Partner',
  FACILITY: BRAND_NAMES.pickupPartner,
  C2C: 'Marevo Second Hand',
  ASSET: 'Motors & Property',
  PROFESSIONAL: 'Professional',
};

export const CONSUMER_CHAT_AVATAR_KIND: Record<Kind, AvatarKind> = {
  AI: 'assistant',
  MERCHANT: 'merchant',
  SUPPORT: 'support',
  RIDER: 'rider',
  FACILITY: 'pudo',
  C2C: 'customer',
  ASSET: 'customer',
  PROFESSIONAL: 'customer',
};

export type ChatFilter = 'ALL' | Kind;

export const CONSUMER_CHAT_FILTERS: { key: ChatFilter; label: string }[] = [
  { key: 'ALL', label: 'All' },
  { key: 'AI', label: 'Marevo AI' },
  { key: 'MERCHANT', label: 'Merchants' },
  { key: 'C2C', label: 'Second Hand' },
  { key: 'ASSET', label: 'Motors & Property' },
  { key: 'PROFESSIONAL', label: 'Professionals' },
  { key: 'RIDER', label: 'Delivery Partners' },
  { key: 'FACILITY', label: BRAND_NAMES.pickupPartner },
  { key: 'SUPPORT', label: 'Support' },
];

/** Says what a conversation is, and on which side the customer stands. */
export function chatEntryLabel(entry: ConsumerChatEntry): string {
  const { kind, role } = entry;
  // Anything but PROPERTY counts as Motors, including an entry without a vertical.
  const market = entry.vertical === 'PROPERTY' ? 'Property' : 'Motors';
  if (kind === 'PROFESSIONAL') {
    const { profession, service, asset_title, status } = entry;
    // Absent parts are dropped before joining. A PROPERTY entry with service "Survey", asset "Plot
    // 14" and status OPEN gives "Property professional · Survey · Plot 14 · open".
    const parts = [`${market} professional`, codeWords(profession), service, asset_title, status?.toLowerCase()];
    return [...parts, role === 'PROFESSIONAL' && 'your client'].filter(Boolean).join(' · ');
  }
  const side = role === 'SELLER' ? ' · you sell' : role === 'BUYER' ? ' · you buy' : '';
  // The fallback covers a kind that the server sends but this build doesn't know; the types alone
  // would not allow it.
  return (kind === 'ASSET' ? market : (CONSUMER_CHAT_KIND_LABEL[kind] ?? 'Chat')) + side;
}

/** The screen that shows the conversation. */
export function chatScreenOf({ id, kind, title, ...entry }: ConsumerChatEntry): ScreenTarget {
  const { context_type: contextType, context_id } = entry;
  if (kind === 'AI') {
    // An assistant chat about something else, such as a PRODUCT, opens in the general assistant.
    if (contextType !== 'ORDER' && contextType !== 'REFUND')
      return { route: 'Assistant', params: { conversationId: id } };
    return {
      route: 'ContextChat',
      params: { conversationId: id, label: title, contextType, contextId: context_id ?? undefined },
    };
  }
  if (kind === 'C2C') return { route: 'C2cChat', params: { threadId: id } };
  if (kind === 'ASSET') return { route: 'AssetLead', params: { leadId: id } };
  if (kind === 'PROFESSIONAL') return { route: 'ProfessionalEnquiry', params: { enquiryId: id } };
  if (kind === 'MERCHANT')
    return { route: 'MerchantChat', params: { threadId: id, title, merchantId: entry.merchant_id ?? undefined } };
  // Must stay below the MERCHANT check: a merchant entry with `ops_thread` set belongs in
  // `MerchantChat`, while a support entry with it goes to `OpsChat`.
  if (kind === 'RIDER' || kind === 'FACILITY' || entry.ops_thread)
    return { route: 'OpsChat', params: { threadId: id } };
  // The same `id` is a case id when `case_only` is set, and a conversation id otherwise.
  return entry.case_only
    ? { route: 'SupportCase', params: { caseId: id } }
    : { route: 'SupportThread', params: { conversationId: id } };
}
