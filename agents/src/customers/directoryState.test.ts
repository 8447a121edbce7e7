import { type DirectoryMove, type DirectoryState, isSettled, moveDirectory, START } from './directoryState';

const amina = { reference: 'r1', customer: { display_name: 'Amina' }, contact_phone: '0772345678' };
const after = (...moves: DirectoryMove[]) => moves.reduce(moveDirectory, START);
const open: DirectoryMove = { type: 'open', customer: amina, contextId: 'c1' };

it('asks for a new term once the agent pauses, from the first page on', () => {
  const typed = after({ type: 'turnPage', cursor: 'p2' }, { type: 'type', text: ' Ami' });
  expect(typed.search).toMatchObject({ term: '', cursor: 'p2', typing: true });
  expect(isSettled(typed.search)).toBe(false);
  const asked = moveDirectory(typed, { type: 'pause' });
  expect(asked.search).toEqual({ text: ' Ami', term: 'Ami', typing: false });
  expect(isSettled(asked.search)).toBe(true);
});

it('asks for a number that was copied from a chat without the marks around it', () => {
  const { search } = after({ type: 'type', text: '\u202a 0772345678\u202c' }, { type: 'pause' });
  expect([search.term, isSettled(search)]).toEqual(['0772345678', true]);
});

it.each<[string, DirectoryMove[], Partial<DirectoryState['view']>]>([
  ['a customer opens', [open], { show: 'customer', contextId: 'c1' }],
  [
    'an edit that is given up changes nothing',
    [open, { type: 'show', part: 'edit' }, { type: 'show', part: 'customer' }],
    { show: 'customer', customer: amina },
  ],
  [
    'saved details replace the old ones, under the same context',
    [open, { type: 'show', part: 'edit' }, { type: 'saved', customer: { ...amina, address: 'Ntinda' } }],
    { show: 'customer', contextId: 'c1', customer: { ...amina, address: 'Ntinda' } },
  ],
  [
    'a new context leaves the question open',
    [open, { type: 'show', part: 'delete' }, { type: 'contextChanged', contextId: 'c2', contextState: 'opened' }],
    { show: 'delete', contextId: 'c2' },
  ],
  [
    'a customer who is saved waits for no renewal, whose answer would be lost',
    [open, { type: 'contextChanged', contextId: 'c1', contextState: 'renewing' }, { type: 'saved', customer: amina }],
    { contextState: 'opened' },
  ],
  [
    'details that are edited after a shop was left offline keep its context',
    [
      open,
      { type: 'contextChanged', contextId: 'c1', contextState: 'lent' },
      { type: 'show', part: 'edit' },
      { type: 'contextLeft', contextId: 'c1' },
    ],
    { show: 'edit', contextState: 'opened' },
  ],
  [
    'a context that arrives after the customer was left opens nothing',
    [open, { type: 'list' }, { type: 'contextChanged', contextId: 'c2', contextState: 'opened' }],
    { show: 'list' },
  ],
])('%s', (_, moves, view) => expect(after(...moves).view).toMatchObject(view));

it('forgets a search once its customer is served, and goes back to the page of the list', () => {
  const found = after({ type: 'turnPage', cursor: 'p2' }, { type: 'type', text: 'Ami' }, { type: 'pause' }, open);
  expect(moveDirectory(found, { type: 'list' }).search.text).toBe('Ami');
  const served = moveDirectory(found, { type: 'contextChanged', contextId: 'c1', contextState: 'lent' });
  expect(served.search).toMatchObject({ text: '', term: '', cursor: 'p2' });
});

it('forgets the search with a deleted customer', () => {
  const state = after({ type: 'type', text: 'Ami' }, { type: 'pause' }, open, { type: 'deleted' });
  expect(state).toEqual({
    ...START,
    view: { show: 'list', notice: { tone: 'success', text: 'Customer deleted.' } },
  });
});
