import type { AvatarKind } from '@marevo/ui';
import { BRAND_NAMES } from '@marevo/ui/brandNames';
import type { ConsumerChatEntry } from '../../api/calls/chats';
import type { ConsumerRoute, ConsumerRouteParams } from '../../navigation/routes';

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
  const market = entry.vertical === 'PROPERTY' ? 'Property' : 'Motors';
  if (kind === 'PROFESSIONAL') {
    const { profession, service, asset_title, status } = entry;
    const parts = [
      `${market} professional`,
      profession?.toLowerCase().replaceAll('_', ' '),
      service,
      asset_title,
      status?.toLowerCase(),
    ];
    return [...parts, role === 'PROFESSIONAL' && 'your client'].filter(Boolean).join(' · ');
  }
  const side = role === 'SELLER' ? ' · you sell' : role === 'BUYER' ? ' · you buy' : '';
  return (kind === 'ASSET' ? market : CONSUMER_CHAT_KIND_LABEL[kind]) + side;
}

/** A screen with its parameters, as `navigate` takes them. */
export type ChatScreen = { [Route in ConsumerRoute]: [Route, ConsumerRouteParams[Route]] }[ConsumerRoute];

/** The screen that shows the conversation. */
export function chatScreenOf({ id, kind, title, ...entry }: ConsumerChatEntry): ChatScreen {
  const { context_type: contextType, context_id } = entry;
  if (kind === 'AI') {
    if (contextType !== 'ORDER' && contextType !== 'REFUND') return ['Assistant', { conversationId: id }];
    return ['ContextChat', { conversationId: id, label: title, contextType, contextId: context_id ?? undefined }];
  }
  if (kind === 'C2C') return ['C2cChat', { threadId: id }];
  if (kind === 'ASSET') return ['AssetLead', { leadId: id }];
  if (kind === 'PROFESSIONAL') return ['ProfessionalEnquiry', { enquiryId: id }];
  if (kind === 'MERCHANT') return ['MerchantChat', { threadId: id, title, merchantId: entry.merchant_id ?? undefined }];
  if (kind === 'RIDER' || kind === 'FACILITY' || entry.ops_thread) return ['OpsChat', { threadId: id }];
  return entry.case_only ? ['SupportCase', { caseId: id }] : ['SupportThread', { conversationId: id }];
}
