/*
 * Opens WhatIKnow against a table of server answers and checks what the customer sees, which
 * requests went out and what stays on the phone. The table is read live: a test replaces an entry,
 * or lets one request change the answer of another, to play a server that has moved on. A final
 * table of cases checks the habit texts directly, without a screen.
 */
import { share } from '@marevo/device';
import { answers as device } from '@marevo/device/testing';
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeUsedSaved } from '../../discovery/usedSaved';
import type { MemoryItem } from '../../records/assistant/memory';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { inferredEvidenceText, inferredLabelText } from './inferredTexts';
import { WhatIKnow } from './WhatIKnow';

const MEMORY = 'GET /consumer/agent/memory';

/**
 * The default value names the product that show() answers for, so the headline can carry its real
 * name. Fields in more win over the defaults.
 */
const habit = (id: string, more: Partial<MemoryItem> = {}): MemoryItem => ({
  id,
  type: 'inferred',
  label: 'TYPICAL_QUANTITY',
  value: 'sugar:3',
  ...more,
});
const brands = { id: 'b', type: 'preference', label: 'Preferred brands', value: ['Omo', 'Sunlight'] };
const memory = (items: MemoryItem[], personalization_enabled = true) => ({
  personalization_enabled,
  new_inferred_count: 0,
  items,
});

/**
 * Writes into the object it was given instead of a copy, so that a test can still change the
 * answers after the screen has opened.
 */
function show(answers: Answers) {
  answers['GET /consumer/products/sugar'] = { product: { name: 'Sugar 1 kg' } };
  return openPart(<WhatIKnow />, answers, { assisted: false });
}

it('marks what is new for as long as the section is open, and tells the server once', async () => {
  const fresh = [habit('a', { is_new: true }), habit('b', { label: 'PREFERRED_MERCHANT', is_new: true })];
  const answers: Answers = {
    [MEMORY]: memory([brands, ...fresh]),
    'POST /consumer/agent/memory/seen': () => {
      // From now on the server flags nothing as new, so marks that are still visible must come
      // from what the section itself kept.
      answers[MEMORY] = memory([brands, habit('a'), habit('b', { label: 'PREFERRED_MERCHANT' })]);
      return {};
    },
  };
  const { calls } = await show(answers);
  expect(screen.getByText('Preferred brands: Omo, Sunlight')).toBeVisible();
  expect(screen.getByText('You usually buy 3 of Sugar 1 kg  ·  New')).toBeVisible();
  // One mark for each of the two fresh habits; the stated brands get none.
  expect(screen.getAllByText(/New$/)).toHaveLength(2);
  expect(calls('POST /consumer/agent/memory/seen')).toHaveLength(1);
  // Once on opening, and once again after the server was told that the habits were seen.
  expect(calls(MEMORY)).toHaveLength(2);
});

it('never calls a memory empty that could not be read', async () => {
  const answers: Answers = { [MEMORY]: refusal(503, 'Come back later.') };
  await show(answers);
  expect(screen.getByText('Come back later.')).toBeVisible();
  // A failed read must show neither empty list, since that would claim something about a memory
  // nobody has seen.
  expect(screen.queryByText(/Nothing yet/)).toBeNull();
  answers[MEMORY] = memory([]);
  await press('Try again');
  // The longer sentence belongs to the noticed habits; the stated list says just 'Nothing yet.'.
  expect(screen.getByText('Nothing yet. This fills in as you order.')).toBeVisible();
});

it('forgets a habit and stops noticing, also when the answers are lost, and says what failed', async () => {
  const answers: Answers = {
    [MEMORY]: memory([brands, habit('a')]),
    'DELETE /consumer/agent/memory/inferred/a': refusal(409, 'Not now.'),
    'PATCH /consumer/agent/personalization': () => {
      // The change takes effect before the answer is lost, so reading the memory again proves that
      // the write arrived.
      answers[MEMORY] = memory([brands], false);
      return noAnswer();
    },
  };
  await show(answers);
  await press('Remove: You usually buy 3 of Sugar 1 kg');
  expect(screen.getByRole('alert')).toHaveTextContent('Not now.');
  await press('Turn personalization off');
  // The next write clears the refusal of the one before, and its own lost answer counts as a
  // success.
  expect(screen.queryByRole('alert')).toBeNull();
  // The whole part goes with its heading, while what the customer stated stays.
  expect(screen.queryByText('What I noticed from your orders')).toBeNull();
  expect(screen.getByText('Preferred brands: Omo, Sunlight')).toBeVisible();
});

it('exports all data as a file, and leaves nothing on the phone after a deletion', async () => {
  const answers: Answers = {
    [MEMORY]: memory([brands]),
    'GET /consumer/agent/export': { name: 'Amina' },
    'DELETE /consumer/agent/memory': () => {
      // The memory held one item before and none afterwards, which is what deleteData needs to
      // take the lost answer for a success.
      answers[MEMORY] = memory([]);
      return noAnswer();
    },
  };
  await show(answers);
  // Puts something on the phone that doesn't come from the memory answer, so the check of the
  // storage below covers both.
  await changeUsedSaved('customer-1', { listingId: 'sofa', title: 'Sofa' }, true);
  await press('Export my data');
  const file = { name: 'my-marevo-data.json', mimeType: 'application/json', text: '{\n  "name": "Amina"\n}' };
  expect(share.file).toHaveBeenCalledWith(file);
  expect(screen.getByText('Your data was exported.')).toBeVisible();

  await press('Delete my data');
  // The button in the section and the confirm button in the dialog share this name; the second one
  // is the dialog's.
  const [, confirm] = screen.getAllByRole('button', { name: 'Delete my data' });
  if (confirm) fireEvent.press(confirm);
  await settle();
  expect(screen.getByText('Your saved preferences, missions and notes were deleted.')).toBeVisible();
  expect(screen.queryByText(/Preferred brands/)).toBeNull();
  // Sofa stands for the saved listing, Omo for a stored copy of the memory answer.
  expect([...device.storedItems.values()].join()).not.toMatch(/Sofa|Omo/);
  expect(share.removeFiles).toHaveBeenCalled();
});

it('says offline that nothing can be exported now', async () => {
  const { calls } = await show({ [MEMORY]: memory([]) });
  act(() => setOnline(false));
  await press('Export my data');
  expect(screen.getByRole('alert')).toHaveTextContent(/^No connection — cannot do this/);
  // The action was turned down on the phone, before a request was made.
  expect(calls('GET /consumer/agent/export')).toEqual([]);
  // Restores the connection, which was switched off outside the rendered screen and could
  // otherwise reach into later tests.
  act(() => setOnline(true));
});

it('takes an account for deleted after a lost answer only when the server knows it no more, and leaves nothing of it', async () => {
  const account = 'DELETE /consumer/account';
  const status = 'GET /consumer/account/status';
  // The deletion never gets an answer, and at first the status still finds an active account, so
  // the try can't count as done.
  const answers: Answers = { [MEMORY]: memory([brands]), [account]: noAnswer, [status]: { account_state: 'ACTIVE' } };
  const { calls } = await show(answers);
  await changeUsedSaved('customer-1', { listingId: 'sofa', title: 'Sofa' }, true);
  // A function, so that each check reads the storage as it is at that moment.
  const kept = () => [...device.storedItems.values()].join();
  const removeAccount = async () => {
    await press('Delete my account');
    const [, confirm] = screen.getAllByRole('button', { name: 'Delete my account' });
    if (confirm) fireEvent.press(confirm);
    await settle();
  };
  await removeAccount();
  expect(screen.getByRole('alert')).toHaveTextContent(/may have gone through/);
  // A try with an unclear end must leave the phone's data alone, because the account may still
  // exist.
  expect(kept()).toContain('Sofa');

  // Now the status call is refused with 401, which deleteAccount reads as proof that the account
  // is gone.
  answers[status] = refusal(401, 'Sign in.');
  await removeAccount();
  // One request for each try; checking the status in between doesn't send the deletion again.
  expect(calls(account)).toHaveLength(2);
  expect(kept()).not.toMatch(/Sofa|Omo/);
});

it.each([
  [
    'PREFERRED_PRODUCT',
    'sugar',
    { bought_in_orders: 1, window_days: 30 },
    'You often buy this product',
    'Bought 1 time in the last 30 days',
  ],
  ['PREFERRED_PRODUCT', 7, { bought_in_orders: 0 }, 'You often buy this product', 'Bought several times'],
  [
    'TYPICAL_QUANTITY',
    'sugar',
    {},
    'You usually buy the same amount of this product',
    'Same quantity in several orders',
  ],
  ['FULFILLMENT_HABIT', 'PICKUP', { count: 4 }, 'You usually pick up', 'Most of your recent orders'],
  ['FULFILLMENT_HABIT', '', { count: 4, of_last: 5 }, 'You usually get delivery', '4 of your last 5 orders'],
  ['OTHER', '', null, 'Something I noticed', 'Noticed from your orders'],
])('puts the habit %s of %s with %j into words', (kind, value, evidence, headline, proof) => {
  // No product name is passed, so the headlines say 'this product'; 'sugar' without a colon holds
  // no quantity and gives 'the same amount'.
  expect(inferredLabelText(kind, value)).toBe(headline);
  expect(inferredEvidenceText(kind, evidence)).toBe(proof);
});
