/*
 * Checks the two pure functions that turn a chat entry into its label and into its target screen.
 * Each table row gives only the fields that matter, and `entry` fills in the rest.
 */
import type { ConsumerChatEntry } from '../../api/calls/chats';
import { chatEntryLabel, chatScreenOf } from './chatEntry';

/**
 * The defaults make a plain support conversation, so an empty override stands for the fallback
 * case: `{}` must open `SupportThread`.
 */
const entry = (fields: Partial<ConsumerChatEntry>): ConsumerChatEntry => ({
  id: 'c1',
  kind: 'SUPPORT',
  title: 'Amina',
  preview: '',
  last_activity_at: '2026-12-01T09:00:00Z',
  unread_count: 0,
  ...fields,
});

// The row with CAR_MECHANIC has no vertical and so reads as Motors; its missing service, asset and
// status must leave no stray separators.
it.each<[Partial<ConsumerChatEntry>, string]>([
  [{ kind: 'FACILITY' }, 'VEZU Zezuver'],
  [{ kind: 'C2C', role: 'SELLER' }, 'Marevo Second Hand · you sell'],
  [{ kind: 'ASSET', vertical: 'PROPERTY', role: 'BUYER' }, 'Property · you buy'],
  [
    { kind: 'PROFESSIONAL', profession: 'CAR_MECHANIC', role: 'PROFESSIONAL' },
    'Motors professional · car mechanic · your client',
  ],
  [
    { kind: 'PROFESSIONAL', vertical: 'PROPERTY', service: 'Survey', asset_title: 'Plot 14', status: 'OPEN' },
    'Property professional · Survey · Plot 14 · open',
  ],
])('labels %j', (fields, label) => expect(chatEntryLabel(entry(fields))).toBe(label));

it.each<[Partial<ConsumerChatEntry>, string, object]>([
  [{ kind: 'AI', context_type: 'REFUND', context_id: 'r1' }, 'ContextChat', { conversationId: 'c1', contextId: 'r1' }],
  [{ kind: 'AI', context_type: 'PRODUCT' }, 'Assistant', { conversationId: 'c1' }],
  [{ kind: 'MERCHANT', ops_thread: true, merchant_id: 'm1' }, 'MerchantChat', { threadId: 'c1', merchantId: 'm1' }],
  [{ kind: 'SUPPORT', ops_thread: true }, 'OpsChat', { threadId: 'c1' }],
  [{ case_only: true }, 'SupportCase', { caseId: 'c1' }],
  [{}, 'SupportThread', { conversationId: 'c1' }],
])('opens %j', (fields, route, params) => {
  // Compares just the listed params. Extra ones, such as the `title` that a merchant chat also
  // receives, don't fail the test.
  expect(chatScreenOf(entry(fields))).toEqual({ route, params: expect.objectContaining(params) });
});
