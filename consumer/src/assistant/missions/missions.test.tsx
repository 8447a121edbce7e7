/*
 * Opens whole screens against a table of fake server answers and checks what the customer sees and
 * what was sent. Most tests follow one pattern: build the table with `server`, open a screen, then
 * change entries of that same table before the next press, so that later requests get the new
 * answer. Much of it is about writes that are refused or whose answer is lost, and about text and
 * lists that must survive them.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import type { Mission } from '../../records/assistant/mission';
import { type Answers, noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';
import { missionMoves } from './missionMoves';

/**
 * Method and path together are the key of an answer in the table, and also what `calls` looks up.
 */
const MISSION = 'GET /consumer/assistant/missions/m1';
const LIST = 'GET /consumer/assistant/missions';
const PLAN = `${MISSION}/plan`;
const CHANGE = 'PATCH /consumer/assistant/missions/m1';
const DELETE = 'DELETE /consumer/assistant/missions/m1';

/**
 * The given fields replace whole values: `candidates: []` leaves no candidate, it doesn't merge
 * with the rice.
 */
const mission = (fields: Partial<Mission> = {}): Mission => ({
  mission_id: 'm1',
  title: 'A birthday',
  status: 'ACTIVE',
  notes: null,
  brief: { intent_text: 'For 20 guests', budget_max: 300_000, fulfillment: 'PICKUP', constraints: ['Halal'] },
  candidates: [{ merchant_product_id: 'rice', state: 'SAVED' }],
  ...fields,
});

/**
 * The candidate holds just an id. This card, which arrives in the assistant's thread, supplies the
 * name, price and shop for labels such as 'Rice · UGX 24,000 · Owino'.
 */
const card = { merchant_product_id: 'rice', product_id: 'p', name: 'Rice', price: 24_000, merchant_name: 'Owino' };
const plan = {
  budget_max: 300_000,
  target_date: '2027-02-01',
  estimated_total: 48_000,
  items: [{ item_id: 'i', quantity: 2, name: 'Rice', status: 'PENDING', estimated_cost: 48_000 }],
};

/**
 * `more` is spread last, so a test can override a default. The tests keep the returned object and
 * change it while the screen is open.
 */
function server(more: Answers = {}): Answers {
  return {
    [LIST]: [{ mission_id: 'm1' }],
    [MISSION]: mission(),
    [PLAN]: plan,
    'GET /consumer/assistant/thread': { messages: [{ blocks: [{ type: 'product_cards', cards: [card] }] }] },
    'GET /consumer/reminders': { reminders: [] },
    'GET /consumer/saved-items': { saved_items: [] },
    ...more,
  };
}

const openMission = (answers: Answers) =>
  openScreen('MissionDetail', { missionId: 'm1' }, answers, { assisted: false });

it('hides a product and takes it out again, and says when that failed', async () => {
  const answers = server({ 'POST /consumer/assistant/missions/m1/candidates': refusal(409, 'Not now.') });
  const { calls } = await openMission(answers);
  // The mission's own page isn't compact, so the heading of the hidden list shows even at 0.
  expect(screen.getByText('Hidden (0)')).toBeVisible();
  await press('Hide: Rice · UGX 24,000 · Owino');
  expect(screen.getByRole('alert')).toHaveTextContent('Not now.');

  // The server hides the product but its answer is lost. The app has to find out from the mission
  // itself that the write took effect.
  answers['POST /consumer/assistant/missions/m1/candidates'] = () => {
    answers[MISSION] = mission({ candidates: [{ merchant_product_id: 'rice', state: 'HIDDEN' }] });
    return noAnswer();
  };
  await press('Hide: Rice · UGX 24,000 · Owino');
  // The refusal of the first try must not stay beside a later success.
  expect(screen.queryByRole('alert')).toBeNull();
  expect(screen.getByText('Nothing saved in this mission yet.')).toBeVisible();

  const UNHIDE = 'DELETE /consumer/assistant/missions/m1/candidates/rice';
  answers[UNHIDE] = () => {
    answers[MISSION] = mission({ candidates: [] });
    return {};
  };
  await press('Unhide: Rice · UGX 24,000 · Owino');
  expect(screen.getByText('Hidden (0)')).toBeVisible();
  // One press must send one request, though the mission is read again around it.
  expect(calls(UNHIDE)).toHaveLength(1);
});

it('keeps typed notes while the status changes, and clears notes that are only spaces', async () => {
  const answers = server({
    [CHANGE]: () => {
      // The mission comes back with notes 'Old', so the test would fail if a fresh read overwrote
      // what is being typed.
      answers[MISSION] = mission({ status: 'PAUSED', notes: 'Old' });
      return {};
    },
  });
  const { calls } = await openMission(answers);
  fireEvent.changeText(screen.getByLabelText('Notes'), '  ');
  await press('Pause');
  expect(screen.getByText('Status: paused')).toBeVisible();
  expect(screen.getByLabelText('Notes')).toHaveProp('value', '  ');
  await press('Save notes');
  // Each write sends just its own field. Pausing doesn't carry the unsaved notes along, and two
  // spaces go out as null.
  expect(calls(CHANGE).map(({ body }) => body)).toEqual([{ status: 'PAUSED' }, { notes: null }]);
  expect(screen.getByText('Saved.')).toBeVisible();
});

it('keeps notes that could not be saved for whoever comes back to the mission', async () => {
  const { container } = await openMission(server({ [CHANGE]: refusal(503, 'Later.') }));
  fireEvent.changeText(screen.getByLabelText('Notes'), 'Aunt Sarah brings the cake');
  await press('Save notes');
  // The mission on the server still has null notes, so the text seen after coming back can only be
  // the draft kept on this side.
  act(() => container.goBack());
  await settle();
  act(() => container.navigate('MissionDetail', { missionId: 'm1' }));
  await settle();
  expect(screen.getByLabelText('Notes')).toHaveProp('value', 'Aunt Sarah brings the cake');
});

// 'toString' stands for a status that is also the name of something every object inherits. A plain
// index into the table would find that function, and the fallback to Restore would not apply.
it.each([
  ['DONE', 'Archive, Reopen'],
  ['ARCHIVED', 'Restore'],
  ['toString', 'Restore'],
])('offers for a mission that is %s: %s', (status, labels) => {
  expect(
    missionMoves(status)
      .map(({ label }) => label)
      .join(', '),
  ).toBe(labels);
});

it('checks a plan against its own budget', async () => {
  // The numbers fit the plan above: 2 × 24,000 = 48,000, and 300,000 − 48,000 leaves a delta of
  // 252,000.
  const check = { estimated_total: 48_000, budget: 300_000, delta: 252_000, over_budget: false, currency: 'UGX' };
  const answers = server({ [`${MISSION}/budget-check`]: refusal(503, 'Prices are being read.') });
  await openMission(answers);
  expect(screen.getByText('Budget UGX 300,000 · For 2027-02-01')).toBeVisible();
  expect(screen.getByText('2 × Rice · To buy')).toBeVisible();
  await press('Check my budget');
  expect(screen.getByRole('alert')).toHaveTextContent('Prices are being read.');
  // The same button is pressed again after the failure, and the result has to take the place of
  // the alert.
  answers[`${MISSION}/budget-check`] = { ...check, unpriced_count: 0, lower_cost_alternatives: [] };
  await press('Check my budget');
  expect(screen.getByTestId('block-budget-check')).toBeVisible();
  expect(screen.queryByRole('alert')).toBeNull();
});

/**
 * Presses the button inside the question. The name must match in full, so 'Delete mission: A
 * birthday', which opens the question, isn't found. With no match nothing is pressed, and the
 * expectation after it fails.
 */
async function confirm() {
  const button = screen.getAllByRole('button', { name: 'Delete mission' }).at(-1);
  if (button) fireEvent.press(button);
  await settle();
}

it('deletes a mission after a question, also when the answer is lost, and leads back to Saved', async () => {
  const answers = server({ [DELETE]: refusal(500, 'Not now.') });
  const { container } = await openMission(answers);
  await press('Delete mission: A birthday');
  await confirm();
  expect(screen.getByRole('alert')).toHaveTextContent('Not now.');
  // The mission is gone from the list, but the answer to the delete is lost. The question is still
  // open after the refusal, so confirming again is enough.
  answers[DELETE] = () => {
    answers[LIST] = [];
    return noAnswer();
  };
  await confirm();
  expect(container.getCurrentRoute()?.name).toBe('Saved');
  await settle();
  expect(screen.queryByText('Shopping missions')).toBeNull();
});

it('lets a mission go that an earlier try without an answer has deleted', async () => {
  const answers = server();
  answers[DELETE] = () => {
    // Neither the delete nor the list gives an answer now, so the app can't tell yet whether the
    // mission is gone.
    answers[LIST] = () => refusal(503, 'Busy.');
    return noAnswer();
  };
  const { container } = await openMission(answers);
  await press('Delete mission: A birthday');
  await confirm();
  // The second try meets a 404, since the first one had worked. With the mission missing from the
  // list, this has to count as deleted and not as a failure.
  Object.assign(answers, { [LIST]: [], [DELETE]: refusal(404, 'This mission does not exist.') });
  await confirm();
  expect(container.getCurrentRoute()?.name).toBe('Saved');
});

it('opens the assistant with the mission, also when it can’t be told of it', async () => {
  const { calls, container } = await openMission(server());
  await press('Continue shopping');
  // The id differs from run to run, so it is taken out and checked by its shape. The rest of the
  // body can then be compared exactly. The table has no answer for this request, yet the assistant
  // must open.
  const { client_message_id, ...turn } = calls('POST /consumer/assistant/turn')[0]?.body ?? {};
  expect(client_message_id).toMatch(/^[0-9a-z]+-[0-9a-z]{8}$/);
  expect(turn).toEqual({ action: { type: 'patch_brief', mission_id: 'm1', patch: {} }, mission_id: 'm1' });
  expect(container.getCurrentRoute()?.name).toBe('Assistant');
});

describe('Saved', () => {
  // `fields` comes after the status, so a reminder can be given another one than ACTIVE.
  const reminder = (reminder_id: string, fields: object) => ({ reminder_id, status: 'ACTIVE', ...fields });
  async function openSaved(answers: Answers) {
    const shop = await openScreen('Saved', undefined, answers, { assisted: false });
    // The missions of the list are read one by one.
    await settle();
    return shop;
  }

  it('lists missions in short, and opens one', async () => {
    const { container } = await openSaved(server());
    const inCard = within(screen.getByTestId('mission-m1'));
    expect(inCard.getByText('Up to UGX 300,000')).toBeVisible();
    expect(inCard.getByText('Pickup')).toBeVisible();
    // In the short form an empty hidden list is left out, heading included.
    expect(inCard.queryByText(/^Hidden/)).toBeNull();
    await press('Open mission: A birthday');
    expect(container.getCurrentRoute()).toMatchObject({ name: 'MissionDetail', params: { missionId: 'm1' } });
  });

  it('tells what it reminds of, and cancels a reminder', async () => {
    const about = { merchant_product_id: 'rice' };
    // Four cases: a date, a product known from the thread, a product that no card names ('tea',
    // shown as 'an item you chose'), and an unknown trigger, shown as 'Reminder'.
    const reminders = [
      reminder('r1', { trigger_type: 'DATE', target_date: '2027-02-01', note: 'Shoes' }),
      reminder('r2', { ...about, trigger_type: 'PRICE_BELOW', threshold_value: 22_000 }),
      reminder('r3', { merchant_product_id: 'tea', trigger_type: 'BACK_IN_STOCK', status: 'TRIGGERED' }),
      reminder('r4', { ...about, trigger_type: 'MOON', status: 'NEW' }),
    ];
    const answers = server({ 'GET /consumer/reminders': { reminders } });
    await openSaved(answers);
    expect(screen.getByText('When the price is below UGX 22,000 · Rice')).toBeVisible();
    expect(screen.getByText('When it is back in stock · an item you chose')).toBeVisible();
    expect(screen.getByText('Reminder · Rice')).toBeVisible();
    // Of the four, r1 and r2 are ACTIVE, so two can be cancelled.
    expect(screen.getAllByRole('button', { name: /^Cancel/ })).toHaveLength(2);

    answers['POST /consumer/reminders/r1/cancel'] = () => {
      // The cancelled reminder is still in the answer. The section has to filter it out to arrive
      // at 'No reminders.'
      answers['GET /consumer/reminders'] = { reminders: [reminder('r1', { status: 'CANCELLED' })] };
      return {};
    };
    await press('Cancel: On a date: 2027-02-01');
    expect(screen.getByText('No reminders.')).toBeVisible();
  });

  it('calls nothing empty that could not be read, and keeps what could not be removed', async () => {
    const answers = server({
      [LIST]: refusal(503, 'Later.'),
      'GET /consumer/reminders': refusal(503, 'Later.'),
      'GET /consumer/saved-items': { saved_items: [{ saved_item_id: 's1', product_id: 'sugar', quantity: 2 }] },
      'GET /consumer/products/sugar': { product: { name: 'Sugar' } },
      'DELETE /consumer/saved-items/s1': refusal(500, 'Later.'),
    });
    await openSaved(answers);
    expect(screen.queryByText('No reminders.')).toBeNull();
    // One button belongs to the missions and one to the reminders. The saved items were read, so
    // they have none.
    expect(screen.getAllByRole('button', { name: 'Try again' })).toHaveLength(2);
    await press('Remove: Sugar');
    expect(screen.getByText('That item was not removed. Check your connection and try again.')).toBeVisible();
    // The row must still be there after the failed removal.
    expect(screen.getByText('Quantity: 2')).toBeVisible();
  });
});

it('shows what the assistant has said and noted once its user comes back', async () => {
  const reminder = { reminder_id: 'r1', status: 'ACTIVE', trigger_type: 'PRICE', merchant_product_id: 'rice' };
  const thread = 'GET /consumer/assistant/thread';
  const answers = server({
    [LIST]: [],
    [thread]: { messages: [] },
    'GET /consumer/reminders': { reminders: [reminder] },
  });
  const { container } = await openScreen('Saved', undefined, answers, { assisted: false });
  act(() => container.navigate('Assistant'));
  await settle();
  // The thread was empty when Saved opened, so the rice had no name. It now holds the product
  // card, and going back has to bring both the name and the new note.
  answers[thread] = server()[thread];
  answers['GET /consumer/reminders'] = { reminders: [{ ...reminder, note: 'For Sunday' }] };
  act(() => container.goBack());
  await settle();
  expect(screen.getByText(/Rice/)).toBeVisible();
  expect(screen.getByText('For Sunday')).toBeVisible();
});
