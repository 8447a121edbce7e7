import type { PendingAssistantRequest } from './pendingAssistantRequest';
import { FREE, moveTurn, type TurnMove, type TurnState } from './turnState';

const image = { base64: 'abc', mediaType: 'image/png' };
const request = (text: string, more: Partial<PendingAssistantRequest> = {}): PendingAssistantRequest => ({
  text,
  clientRequestId: text,
  newConversation: false,
  ...more,
});

const eggs = request('Eggs?');
const photo = request('', { clientRequestId: 'photo', image });
const asked = { type: 'asked', request: eggs } as const;
const lost = { type: 'outcomeUnknown', error: 'Lost' } as const;
const refused = { type: 'refused', error: 'No' } as const;
const free = FREE.turn;

it.each<[string, { typed?: string; moves: TurnMove[] }, TurnState]>([
  ['on its way', { moves: [asked] }, { turn: { state: 'asked', request: eggs }, draft: { text: '' } }],
  ['answered', { typed: 'Next', moves: [asked, { type: 'answered' }] }, { turn: free, draft: { text: 'Next' } }],
  ['refused', { moves: [asked, refused] }, { turn: free, draft: { text: 'Eggs?' }, error: 'No' }],
  [
    'refused while the next one was typed',
    { typed: 'Milk?', moves: [asked, refused] },
    { turn: free, draft: { text: 'Eggs?\nMilk?' }, error: 'No' },
  ],
  [
    'refused photo',
    { typed: 'Milk?', moves: [{ type: 'asked', request: photo }, refused] },
    { turn: free, draft: { text: 'Milk?', image }, error: 'No' },
  ],
  [
    'unknown outcome',
    { moves: [asked, lost] },
    { turn: { state: 'unknown', request: eggs }, draft: { text: '' }, error: 'Lost' },
  ],
  [
    'refused at the second try',
    { moves: [asked, lost, asked, refused] },
    { turn: free, draft: { text: 'Eggs?' }, error: 'No' },
  ],
  [
    'arrived without an answer',
    { moves: [asked, lost, asked, { type: 'arrived', conversationId: 'c1', error: 'Refresh' }] },
    { turn: { state: 'unread', conversationId: 'c1' }, draft: { text: '' }, error: 'Refresh' },
  ],
  [
    'found on the device',
    { moves: [{ type: 'restored', request: eggs }] },
    { turn: { state: 'unknown', request: eggs }, draft: { text: '' } },
  ],
  [
    'found on the device while it is on its way',
    { moves: [asked, { type: 'restored', request: eggs }] },
    { turn: { state: 'asked', request: eggs }, draft: { text: '' } },
  ],
  [
    'found on the device beside another one',
    { moves: [asked, lost, { type: 'restored', request: photo }] },
    { turn: { state: 'unknown', request: photo }, draft: { text: 'Eggs?' } },
  ],
])('a question: %s', (_, { typed = '', moves }, state) => {
  expect(moves.reduce(moveTurn, { ...FREE, draft: { text: typed } })).toEqual(state);
});
