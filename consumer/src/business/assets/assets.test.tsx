/*
 * Renders the whole register against a table of faked answers, and checks some wording and rule
 * functions directly. The page tests begin with `open`, work the page through its labels and read
 * the requests back through `calls`. Many of them change an entry of `answers` midway, to play
 * what the server holds by then; this has to happen before the tap that causes the request.
 */
import { pickPhoto } from '@marevo/device/testing';
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { BusinessAccount } from '../../records/business/BusinessAccount';
import type { BusinessPermission } from '../../records/business/BusinessPermission';
import { Folding } from '../../testing/Folding';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { OpenBusinessContext } from '../page/OpenBusinessContext';
import { assetForm } from './AssetForm';
import { dueText, historyLine } from './assetWords';
import { BusinessAssets } from './BusinessAssets';
import { ASSET_CHANGES } from './changes/assetChanges';
import { missingForSale, saleChannels } from './sale/disposalRules';

const BASE = '/consumer/businesses/b1/assets';
const COOKER = `${BASE}/a1`;
/**
 * Version 3 is where each thing starts, so an answer with version 4 means that it was changed
 * since.
 */
const asset = (more: object = {}) => ({
  id: 'a1',
  version: 3,
  name: 'Gas cooker',
  category: 'RESTAURANT',
  condition: 'GOOD',
  status: 'IN_USE',
  source: 'EXTERNAL',
  cost: '1850000.00',
  life: null,
  saleVertical: 'SECOND_HAND',
  ...more,
});
/**
 * The only file is a warranty. Tests that need a picture or proof of ownership have to bring their
 * own.
 */
const detail = (more: object = {}) => ({
  businessId: 'b1',
  asset: asset(),
  files: [{ id: 'f1', label: 'Receipt', kind: 'WARRANTY', type: 'image/jpeg' }],
  costs: [],
  activities: [],
  history: [],
  disposal: { history: [] },
  ...more,
});

/**
 * `more` is spread last and so can replace the usual answers as well as add to them. The same
 * `answers` object goes to the page and back to the test, which is why a later change to it still
 * counts. `opened` has to be awaited before anything is pressed.
 */
function open(permissions: BusinessPermission[], more: Answers = {}) {
  const answers: Answers = {
    [`GET ${BASE}`]: { businessId: 'b1', assets: [asset()], permissions, locations: [], staff: [] },
    [`GET ${COOKER}`]: detail(),
    ...more,
  };
  const business = { businessId: 'b1', account: {} as BusinessAccount, permissions, isOpen: true };
  const page = (
    <OpenBusinessContext value={business}>
      <Folding>
        <BusinessAssets />
      </Folding>
    </OpenBusinessContext>
  );
  return { answers, opened: openPart(page, answers, { assisted: false }) };
}

it('shows each member what their duties allow', async () => {
  await open(['assets.sell']).opened;
  await press('See item: Gas cooker');
  expect(screen.queryByText('Update details')).toBeNull();
  expect(screen.queryByText('Open privately')).toBeNull(); // members who only sell see no warranties
  // This check gives the two above their worth: on a page that failed to load, those texts would
  // be absent as well.
  expect(screen.getByText('Ask to sell this item')).toBeVisible();
});

it('withdraws a document for good only after a question', async () => {
  const path = `POST ${COOKER}/files/f1/withdraw`;
  const { calls } = await open(['assets.manage'], { [path]: null }).opened;
  await press('See item: Gas cooker');
  await press('Withdraw document: Receipt');
  // The first tap may only bring up the question. A request at this point would mean that the
  // document is withdrawn without a yes.
  expect(calls(path)).toEqual([]);
  await press('Yes, withdraw it');
  expect(calls(path)).toHaveLength(1);
});

it('keeps what was found last, page by page, while another search runs and after it failed', async () => {
  const { answers, opened } = open(['assets.manage']);
  const { calls } = await opened;
  const page = { businessId: 'b1', permissions: ['assets.manage'], locations: [], staff: [] };
  // The cursor is there for the end of the test, where "See more" has to go on from "gas" and not
  // from the failed "van".
  answers[`GET ${BASE}`] = { ...page, assets: [asset({ id: 'a2', name: 'Gas oven' })], nextCursor: 'c2' };
  fireEvent.changeText(screen.getByLabelText('Find by name or number'), 'gas');
  await press('Find things');
  expect(screen.queryByText(/^Gas cooker/)).toBeNull();

  // Holds the request open: its resolver is kept, so that the page can be looked at both before
  // and after the reply.
  let answer: (answer: Response) => void = () => undefined;
  answers[`GET ${BASE}`] = () => new Promise((resolve) => (answer = resolve));
  fireEvent.changeText(screen.getByLabelText('Find by name or number'), 'van');
  await press('Find things');
  expect(screen.getByRole('button', { name: 'See item: Gas oven' })).toBeVisible();
  answer(refusal(503, 'Busy.'));
  await settle();
  expect(screen.getByText('Busy.')).toBeVisible();
  // The button depends on the permissions of the shown pages, so it has to outlast the failed
  // search just as the rows do.
  expect(screen.getByRole('button', { name: 'Add something we own' })).toBeVisible();
  answers[`GET ${BASE}`] = { ...page, assets: [asset({ id: 'a3', name: 'Gas lamp' })] };
  await press('See more');
  expect(screen.getByRole('button', { name: 'See item: Gas oven' })).toBeVisible();
  expect(screen.getByRole('button', { name: 'See item: Gas lamp' })).toBeVisible();
  // The first search, "gas", "van" and the second page of "gas". That "gas" was not read twice
  // shows that the shown pages come from what the search had already fetched.
  expect(calls(`GET ${BASE}`).map(({ query }) => query)).toEqual(['q=', 'q=gas', 'q=van', 'q=gas&cursor=c2']);
});

it('records a repair without the price of the thing, and takes a lost answer for done when the thing shows it', async () => {
  const { answers, opened } = open(['assets.manage']);
  const { calls } = await opened;
  await press('See item: Gas cooker');
  await press('Record repairs, checks or use');
  // The thing itself cost 1850000, and that price must not turn up as money spent on a repair.
  expect(screen.getByLabelText('Money spent (UGX, optional)').props.value).toBe('');
  fireEvent.changeText(screen.getByLabelText('What happened or meter reading'), 'New hose');
  // The repair is stored but the answer is lost: the next read shows version 4 with the activity.
  // Its day is copied from the request, so the two match on whatever day the test runs.
  answers[`POST ${COOKER}`] = () => {
    const { body } = calls(`POST ${COOKER}`)[0] as unknown as { body: { on: string } };
    const activities = [{ id: 'x', kind: 'SERVICE', on: body.on, note: 'New hose', cost: null }];
    answers[`GET ${COOKER}`] = detail({ asset: asset({ version: 4 }), activities });
    return noAnswer();
  };
  await press('Save record');
  // One request is enough. The version is the one the user saw, and the empty cost shows that no
  // price slipped in.
  expect(calls(`POST ${COOKER}`).map(({ body }) => body)).toMatchObject([{ action: 'ACTIVITY', version: 3, cost: '' }]);
  expect(screen.getByText('New hose')).toBeVisible();
});

it('begins the next repair without the words of the last, also when the thing could not be read since', async () => {
  const { answers, opened } = open(['assets.manage']);
  await opened;
  await press('See item: Gas cooker');
  await press('Record repairs, checks or use');
  const field = () => screen.getByLabelText('What happened or meter reading');
  fireEvent.changeText(field(), 'New hose');
  // The repair succeeds, but reading the thing afterwards is refused. The page then has only the
  // answer to the repair to go by, and the form has to be emptied all the same.
  answers[`POST ${COOKER}`] = () => {
    answers[`GET ${COOKER}`] = refusal(503, 'Busy.');
    return detail({ asset: asset({ version: 4 }) });
  };
  await press('Save record');
  await press('Record repairs, checks or use');
  expect(field()).toHaveDisplayValue('');
});

it('takes no repair twice whose answer and connection were lost', async () => {
  const { answers, opened } = open(['assets.manage']);
  const { calls, queries } = await opened;
  await press('See item: Gas cooker');
  await press('Record repairs, checks or use');
  fireEvent.changeText(screen.getByLabelText('Money spent (UGX, optional)'), '45000');
  answers[`POST ${COOKER}`] = noAnswer;
  answers[`GET ${COOKER}`] = noAnswer;
  await press('Save record');
  // Neither the answer nor a read could tell whether the repair was saved, so the form has to stay
  // open.
  expect(screen.getByRole('button', { name: 'Save record' })).toBeVisible();

  // Back online, the thing shows the repair before anybody taps again.
  const { body } = calls(`POST ${COOKER}`)[0] as unknown as { body: { on: string } };
  const activities = [{ id: 'x', kind: 'SERVICE', on: body.on, note: null, cost: '45000.00' }];
  answers[`GET ${COOKER}`] = detail({ asset: asset({ version: 4 }), activities });
  act(() => setOnline(true));
  await act(() => queries.refetchQueries());
  await settle();
  // The read alone closes the form. A button that was still there could be tapped and record the
  // 45000 once more.
  expect(screen.queryByRole('button', { name: 'Save record' })).toBeNull();
  expect(screen.getByText('UGX 45,000')).toBeVisible();
});

it('keeps a repair that is being written while its user looks at another page', async () => {
  await open(['assets.manage']).opened;
  await press('See item: Gas cooker');
  await press('Record repairs, checks or use');
  fireEvent.changeText(screen.getByLabelText('What happened or meter reading'), 'New burner');
  await press('Fold');
  await press('Fold');
  // After folding twice the page begins at the list again, so the state of the open thing is gone
  // and "New burner" can only come from the kept form.
  await press('See item: Gas cooker');
  await press('Record repairs, checks or use');
  expect(screen.getByDisplayValue('New burner')).toBeVisible();
});

it('keeps the day of a repair that is written down over midnight', async () => {
  // Two minutes before midnight in Uganda, which is 20:58 in UTC.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-12-31T23:58:00+03:00'));
  await open(['assets.manage']).opened;
  await press('See item: Gas cooker');
  await press('Record repairs, checks or use');
  // Four minutes on, a new year has begun in Uganda, while UTC is still at 21:02 on 31 December.
  clock.mockReturnValue(Date.parse('2027-01-01T00:02:00+03:00'));
  fireEvent.changeText(screen.getByLabelText('Money spent (UGX, optional)'), '450000');
  // Typing the amount has rendered the form again. A day worked out at each render would have
  // jumped to 2027-01-01 by now.
  expect(screen.getByLabelText('Date (YYYY-MM-DD)').props.value).toBe('2026-12-31');
});

it('lets a thing be read again whose repair got no answer, and shows it then', async () => {
  const { answers, opened } = open(['assets.manage']);
  await opened;
  await press('See item: Gas cooker');
  await press('Record repairs, checks or use');
  fireEvent.changeText(screen.getByLabelText('What happened or meter reading'), 'New burner');
  answers[`POST ${COOKER}`] = noAnswer;
  // The reading that follows the lost answer fails too, so the page cannot find out by itself what
  // became of the repair.
  answers[`GET ${COOKER}`] = () => refusal(503, 'Busy.');
  await press('Save record');
  await press('Back', 'link');
  const activities = [{ id: 'x', kind: 'REPAIR', on: '2026-12-25', note: 'New burner', cost: null }];
  // From here on the thing can be read, and it holds the repair. "Try again" has to be enough to
  // bring it onto the page.
  answers[`GET ${COOKER}`] = detail({ asset: asset({ version: 4 }), activities });
  await press('Try again');
  expect(screen.getByText('New burner')).toBeVisible();
});

/** The change arrives, but its answer is lost, and nothing can be read until the next tap. */
const arriveUnseen = (answers: Answers, now: object) => () => {
  // This answer replaces itself: the first read is refused, and from the second on the changed
  // thing is given. So the form is still open for another tap, although the change has already
  // arrived.
  answers[`GET ${COOKER}`] = () => {
    answers[`GET ${COOKER}`] = now;
    return refusal(503, 'Busy.');
  };
  return refusal(504, 'Late.');
};

const FIRST_ARRIVED = 'Your first try went through. What you changed since was not sent.';

it('says that a corrected cost or price was not sent, and keeps it', async () => {
  const files = [{ id: 'f1', label: 'Picture', kind: 'PHOTO', type: 'image/jpeg' }];
  const { answers, opened } = open(['assets.manage', 'assets.sell'], { [`GET ${COOKER}`]: detail({ files }) });
  const { calls } = await opened;
  await press('See item: Gas cooker');
  await press('Record repairs, checks or use');
  const spent = () => screen.getByLabelText('Money spent (UGX, optional)');
  fireEvent.changeText(spent(), '450000');
  // The form is made only for its day, which is the one that the page fills in as well. With
  // another day the stored repair would not match the one that was sent.
  const activity = { id: 'x', kind: 'SERVICE', on: assetForm(asset() as never).on, note: null, cost: '450000.00' };
  const repaired = { asset: asset({ version: 4 }), activities: [activity], files };
  answers[`POST ${COOKER}`] = arriveUnseen(answers, detail(repaired));
  await press('Save record');
  // The user meant 45000 and corrects it, but the 450000 is stored already. Sending the new amount
  // would record a second repair.
  fireEvent.changeText(spent(), '45000');
  await press('Save record');
  expect(screen.getByText(FIRST_ARRIVED)).toBeVisible();
  // The corrected amount stays in the field, so the user can still decide what to do with it.
  expect(spent().props.value).toBe('45000');
  await press('Back', 'link');

  await press('Ask to sell this item');
  fireEvent.changeText(screen.getByLabelText('Selling price (UGX)'), '100000');
  fireEvent.changeText(screen.getByLabelText('Why are we selling it?'), 'Too old');
  await press('Confirm the business owns it and can sell it');
  // The same story for a sale: the request with 100000 has arrived, and the user raises the price
  // to 1000000 before tapping again.
  const current = { id: 'd1', version: 1, state: 'PENDING', vertical: 'SECOND_HAND', price: '100000.00' };
  const disposal = { current: { ...current, requestNote: 'Too old' }, history: [] };
  answers[`POST ${COOKER}/disposal`] = arriveUnseen(answers, detail({ ...repaired, disposal }));
  await press('Send request');
  fireEvent.changeText(screen.getByLabelText('Selling price (UGX)'), '1000000');
  await press('Send request');
  expect(screen.getByText('Waiting for permission')).toBeVisible();
  expect(screen.getByText(FIRST_ARRIVED)).toBeVisible();
  // Two taps each, but one request each: the second tap found the first try on record and sent
  // nothing.
  expect([calls(`POST ${COOKER}`).length, calls(`POST ${COOKER}/disposal`).length]).toEqual([1, 1]);
});

it('sends one photo for two taps, and offers one that was refused again', async () => {
  const { answers, opened } = open(['assets.manage']);
  const { calls } = await opened;
  await press('See item: Gas cooker');
  await press('Add picture or document');
  // A colleague's picture came first. The thing is at version 4 by then, and the upload that was
  // made for version 3 is refused.
  answers[`POST ${COOKER}/files`] = () => {
    const theirs = { id: 'theirs', label: 'Picture', kind: 'PHOTO', type: 'image/jpeg' };
    answers[`GET ${COOKER}`] = detail({ asset: asset({ version: 4 }), files: [theirs] });
    return refusal(409, 'This was changed meanwhile.');
  };
  const button = screen.getByText('Choose picture');
  // Both presses fall into one act, so nothing is rendered between them. A button that is merely
  // disabled by the next render would let the second one through.
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await settle();
  expect(pickPhoto).toHaveBeenCalledTimes(1);
  expect(screen.getByText('This item has changed meanwhile. Send the photo again.')).toBeVisible();
  answers[`POST ${COOKER}/files`] = { businessId: 'b1' };
  await press('Send this photo again');
  // The repeat has to carry the version that was read after the refusal, not the one with which
  // the photo was first sent.
  expect(calls(`POST ${COOKER}/files`).map(({ body }) => body.version)).toEqual([3, 4]);
  expect(screen.getByText('Add picture or document')).toBeVisible();
});

it('tells who left a change before it failed, and keeps its words', async () => {
  const { answers, opened } = open(['assets.manage']);
  await opened;
  await press('See item: Gas cooker');
  await press('Update details');
  fireEvent.changeText(screen.getByLabelText('Identification number'), '007');
  let refuse: (answer: Response) => void = () => undefined;
  // The answer is held back until the user has left the form.
  answers[`POST ${COOKER}`] = () => new Promise((resolve) => (refuse = resolve));
  await press('Save changes');
  await press('Back', 'link');
  refuse(refusal(422, 'This number is taken.'));
  await settle();
  // The form is closed, so the message has to appear on the page of the thing itself.
  expect(screen.getByText('This number is taken.')).toBeVisible();
  await press('Update details');
  expect(screen.getByDisplayValue('007')).toBeVisible();
  // This time the user leaves after the failure has been told. That drops both the message and the
  // typed 007, whereas leaving while the change was still under way kept them.
  await press('Back', 'link');
  expect(screen.queryByText('This number is taken.')).toBeNull();
  await press('Update details');
  expect(screen.queryByDisplayValue('007')).toBeNull();
});

it('adds one thing from a purchase, although what is left of that has changed after a lost answer', async () => {
  // Two are left, and unit 1 is the next to be taken.
  const receipt = { id: 'r1', name: 'Blender', remaining: 2, number: 'WPO-1', nextUnit: 1 };
  const { answers, opened } = open(['assets.manage'], {
    [`GET ${BASE}`]: {
      businessId: 'b1',
      assets: [],
      permissions: ['assets.manage'],
      locations: [],
      staff: [],
      testImports: true,
    },
    [`GET ${BASE}/receipt-options`]: { businessId: 'b1', receipts: [receipt] },
    [`POST ${BASE}`]: noAnswer,
  });
  const { calls, queries } = await opened;
  await press('Add something we own');
  await press(/^From a development purchase/);
  await press('Blender — 2 available · WPO-1', 'menuitem');
  await press('Confirm this is owned by the business');
  await press('Save item');

  // As if the first try had gone through: one is left, and unit 2 is next.
  answers[`GET ${BASE}/receipt-options`] = { businessId: 'b1', receipts: [{ ...receipt, remaining: 1, nextUnit: 2 }] };
  act(() => setOnline(true));
  await act(() => queries.refetchQueries());
  answers[`POST ${BASE}`] = { businessId: 'b1', asset: { id: 'a1' } };
  await press('Save item');
  const [first, second] = calls(`POST ${BASE}`).map(({ body }) => body);
  expect(first).toMatchObject({ receiptLineId: 'r1', sourceUnit: 1 });
  // The repeat has to equal the first request in full. With unit 2 in it, it would ask for another
  // blender instead of the same one.
  expect(second).toEqual(first);
});

it('greets nobody with an old refusal of a new thing, and keeps its words', async () => {
  const { answers, opened } = open(['assets.manage']);
  await opened;
  await press('Add something we own');
  fireEvent.changeText(screen.getByLabelText('What is it?'), 'Blender');
  await press('Confirm this is owned by the business');
  answers[`POST ${BASE}`] = refusal(422, 'Write when it was bought.');
  await press('Save item');
  expect(screen.getByText('Write when it was bought.')).toBeVisible();
  // The refusal was read before the user leaves, so it may be forgotten. The words may not, or
  // they would have to be typed again.
  await press('Back to things we own', 'link');
  await press('Add something we own');
  expect(screen.queryByText('Write when it was bought.')).toBeNull();
  expect(screen.getByDisplayValue('Blender')).toBeVisible();
});

it('tells who left a new thing before it failed, and leads back to it', async () => {
  const { answers, opened } = open(['assets.manage']);
  await opened;
  await press('Add something we own');
  fireEvent.changeText(screen.getByLabelText('What is it?'), 'Blender');
  await press('Confirm this is owned by the business');
  let answer: (answer: Response) => void = () => undefined;
  answers[`POST ${BASE}`] = () => new Promise((resolve) => (answer = resolve));
  await press('Save item');
  await press('Back to things we own', 'link');
  // Unlike a 422, a 503 leaves open whether the thing was stored, so the page may only say that it
  // may have been saved. The form is gone by now, and the list has to tell of it.
  answer(refusal(503, ''));
  await settle();
  expect(screen.getByText('Blender may have been saved. Open it to be sure.')).toBeVisible();
  await press('Open it');
  expect(screen.getByDisplayValue('Blender')).toBeVisible();
  // The page names one thing to do, and no other message contradicts it.
  expect(screen.getByText(/^This item may have been saved/)).toBeVisible();
  expect(screen.queryByText(/check the status/)).toBeNull();
});

it('keeps what was typed when a colleague was faster', async () => {
  const { answers, opened } = open(['assets.manage']);
  await opened;
  await press('See item: Gas cooker');
  await press('Update details');
  fireEvent.changeText(screen.getByLabelText('Identification number'), 'GC-6');
  answers[`POST ${COOKER}`] = refusal(409, 'This was changed meanwhile.');
  // The colleague has changed the name, a field that this user did not touch.
  answers[`GET ${COOKER}`] = detail({ asset: asset({ version: 4, name: 'Big gas cooker' }) });
  await press('Save changes');
  expect(screen.getByText('Changed meanwhile. Check and save again.')).toBeVisible();
  // Both changes end up in the form: the typed number stays, and the untouched name takes the
  // colleague's text.
  expect(screen.getByDisplayValue('GC-6')).toBeVisible();
  expect(screen.getByDisplayValue('Big gas cooker')).toBeVisible();
});

it('asks for the pictures and papers that the buyers of a channel want to see', () => {
  const machine = { ...detail(), asset: asset({ category: 'MACHINERY' }) } as unknown as Parameters<
    typeof missingForSale
  >[0];
  expect(saleChannels(machine.asset).map(({ value }) => value)).toEqual(['SECOND_HAND', 'MOTORS']);
  // With nothing but the warranty on file, one thing is missing for the first channel and two for
  // the second.
  expect(missingForSale(machine, 'SECOND_HAND')).toHaveLength(1);
  expect(missingForSale(machine, 'MOTORS')).toHaveLength(2);
});

it('asks for no channel that the thing no longer has', async () => {
  // With a picture and an ownership document on file, no missing paper holds up the request.
  const files = ['PHOTO', 'OWNERSHIP'].map((kind) => ({ id: kind, label: kind, kind, type: 'image/jpeg' }));
  const machine = asset({ category: 'MACHINERY' });
  const { answers, opened } = open(['assets.sell'], { [`GET ${COOKER}`]: detail({ files, asset: machine }) });
  const { calls, queries } = await opened;
  await press('See item: Gas cooker');
  await press('Ask to sell this item');
  await press('Where should we sell it?');
  await press(/^Marevo Motors/, 'menuitem');
  fireEvent.changeText(screen.getByLabelText('Selling price (UGX)'), '450000');
  fireEvent.changeText(screen.getByLabelText('Why are we selling it?'), 'A larger one');
  await press('Confirm the business owns it and can sell it');
  // A colleague corrects what kind of thing it is.
  answers[`GET ${COOKER}`] = detail({ files, asset: asset({ version: 4 }) });
  await act(() => queries.refetchQueries());
  await settle();
  // The corrected thing is restaurant equipment again, which has no Motors channel. The choice
  // that was made earlier must give way on the screen as well.
  expect(screen.getByLabelText('Where should we sell it?')).toHaveAccessibilityValue({ text: 'Marevo Second Hand' });
  // A refusal will do as the answer, since the test looks only at what was sent: the channel that
  // is shown, not the one chosen before.
  answers[`POST ${COOKER}/disposal`] = refusal(409, 'No.');
  await press('Send request');
  expect(calls(`POST ${COOKER}/disposal`)[0]?.body).toMatchObject({ vertical: 'SECOND_HAND' });
});

it('opens a price without cents, and records a value or how long the thing lasts, but not nothing', async () => {
  await open(['assets.manage']).opened;
  await press('See item: Gas cooker');
  await press('Correct purchase details');
  expect(screen.getByLabelText('Purchase cost (UGX)').props.value).toBe('1850000');
  await press('Back', 'link');
  await press('Record its value');
  // Looks the button up anew at each check, so its present state is read.
  const save = () => screen.getByRole('button', { name: 'Save value' });
  expect(save()).toBeDisabled();
  // Each field is filled alone and emptied again. So either one is enough to save, and with both
  // blank the button is locked once more.
  for (const [label, text] of [
    ['Estimated value now (UGX)', '900000'],
    ['Expected useful life (months, optional)', '36'],
  ] as const) {
    fireEvent.changeText(screen.getByLabelText(label), text);
    expect(save()).toBeEnabled();
    fireEvent.changeText(screen.getByLabelText(label), '');
    expect(save()).toBeDisabled();
  }
});

it('words dates and history by the day in Uganda', () => {
  // A day counts as overdue only once it has passed, so what is due today is not marked. Dates are
  // compared as text, which works because year, month and day stand in that order with fixed
  // widths.
  expect([dueText('2026-12-23', '2026-12-24'), dueText('2026-12-24', '2026-12-24'), dueText(null)]).toEqual([
    '2026-12-23 — overdue',
    '2026-12-24',
    'Not scheduled',
  ]);
  // Uganda is three hours ahead of UTC, so 22:00 on the 23rd is already 01:00 on the 24th there.
  const entry = { id: 'h', action: 'ASSET_FILE_ADDED', at: '2026-12-23T22:00:00Z', details: { label: 'Receipt' } };
  expect(historyLine(entry)).toBe('file added · 2026-12-24 Receipt');
});

it('sends no money for mere use, and the useful life as a number', () => {
  const form = { ...assetForm(asset() as Parameters<typeof assetForm>[0]), spent: '5000', life: '36' };
  // The form still holds 5000, as it would if the kind was switched after the amount was typed.
  // For mere use it must not be sent, while the same form sends it for a repair.
  expect(ASSET_CHANGES.ACTIVITY({ ...form, kind: 'USAGE' })).toMatchObject({ cost: '' });
  expect(ASSET_CHANGES.ACTIVITY({ ...form, kind: 'REPAIR' })).toMatchObject({ cost: '5000' });
  expect(ASSET_CHANGES.VALUE(form)).toMatchObject({ life: 36 });
});
