import { withNewest } from './conversationPage';
import { findQuestion } from './findQuestion';

const says = (id: string, text = id) => ({
  id,
  direction: id.startsWith('a') ? 'OUTBOUND' : 'INBOUND',
  text,
  proposals: [],
});

const image = { base64: 'abc', mediaType: 'image/png' };
const earlier = [says('q1', 'Eggs?'), says('a1')];

it.each([
  ['answered', {}, [...earlier, says('q2', 'Eggs?'), says('a2')], 'answered'],
  ['not answered yet', {}, [...earlier, says('q2', 'Eggs?')], 'waiting'],
  ['asked before in the same words', {}, earlier, 'absent'],
  ['on a page that begins later', {}, [says('q2', 'Eggs?'), says('a2')], 'answered'],
  ['other words', {}, [...earlier, says('q2', 'Eggs? Milk?')], 'absent'],
  ['a photo', { image }, [...earlier, says('q2', 'Eggs? [photo]'), says('a2')], 'answered'],
  ['first of all', { after: null }, earlier, 'answered'],
  ['nobody knows what stood there before', { after: undefined }, earlier, 'absent'],
  ['another conversation', { conversationId: 'c2', after: null }, earlier, 'absent'],
  ['a new conversation', { newConversation: true, after: null }, earlier, 'absent'],
])('looks for a question: %s', (_, more, messages, place) => {
  const request = { text: 'Eggs?', clientRequestId: 'ai-1', newConversation: false, after: 'a1' };
  expect(findQuestion({ ...request, ...more }, { conversationId: 'c1', messages })).toBe(place);
});

it.each([
  [['q1', 'a1', 'q2', 'local-1'], ['q2', 'a2'], 'q1 a1 q2 a2', 'older'],
  [['q1', 'local-1', 'a1'], ['a1', 'q2'], 'q1 a1 q2', 'older'],
  [['q1', 'a1'], ['q1', 'a1', 'q2'], 'q1 a1 q2', 'newer'],
  [['q1', 'a1'], ['q9', 'a9'], 'q9 a9', 'newer'],
])('puts the newest page %#', (held, added, shown, olderCursor) => {
  const page = (ids: string[], cursor: string) => ({ messages: ids.map((id) => says(id)), olderCursor: cursor });
  const merged = withNewest(page(held, 'older'), page(added, 'newer'));
  expect({ shown: merged.messages.map(({ id }) => id).join(' '), olderCursor: merged.olderCursor }).toEqual({
    shown,
    olderCursor,
  });
});
