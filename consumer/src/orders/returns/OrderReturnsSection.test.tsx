import { answers as phone } from '@marevo/device/testing';
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AT, answersFor, item, openFolding, openReturns, preview, RETURNS, returned } from '../../testing/openReturns';
import { noAnswer, press, refusal, settle } from '../../testing/openScreen';

const choose = async (field: string, option: string) => {
  await press(field);
  fireEvent.press(screen.getByText(option));
  await settle();
};

async function fillForm() {
  await press('Request a Return');
  await fillOpenForm();
}

async function fillOpenForm() {
  await choose('Reason', 'The item does not work');
  await choose('Condition of the item now', 'Opened but not used');
  await choose('Do you still have the original packaging?', 'Yes');
}

async function fillPartForm() {
  await press('Return this part');
  await press('Part does not work');
  await press('Next');
  await press('Opened, not fitted or used');
  await press('Yes');
  await press('Next');
  await press('Next');
}

afterEach(() => act(() => setOnline(true)));

it('keeps what stands in a form through failed reads, a moment offline and another form', async () => {
  const answers = answersFor([item('a'), item('b')]);
  const { queries } = await openReturns(answers, { partItemIds: ['b'] });
  fireEvent.press(screen.getByRole('button', { name: 'Request a Return' }));
  await settle();
  const details = () => screen.getByLabelText(/^Tell us more/, { includeHiddenElements: true });
  fireEvent.changeText(details(), 'No sound');

  answers[RETURNS] = () => refusal(503, 'Busy');
  void queries.invalidateQueries({ queryKey: ['order-returns'] });
  await settle();
  screen.getByText('Could not check returns.');
  act(() => setOnline(false));
  screen.getByText('Connect to the internet to check your returns.');
  act(() => setOnline(true));
  answers[RETURNS] = { items: [item('a'), item('b')] };
  await press('Try again');

  await press('Return this part');
  expect(screen.queryByLabelText(/^Tell us more/)).toBeNull();
  await press('Close');
  await press('Request a Return');
  expect(details().props.value).toBe('No sound');
});

it('names what is still open of a request, and its price before a word is written', async () => {
  await openReturns(answersFor([item('a')]));
  await press('Request a Return');
  screen.getByText('Choose a reason.');
  await choose('Reason', 'Another reason');
  screen.getByText('Choose the condition of the item.');
  await choose('Condition of the item now', 'Opened but not used');
  screen.getByText('Say whether you still have the original packaging.');
  expect(screen.queryByText(/^Estimated refund/)).toBeNull();
  await choose('Do you still have the original packaging?', 'Yes');
  screen.getByText('Estimated refund: UGX 45,000');
  fireEvent.changeText(screen.getByLabelText(/^Tell us more/), 'No');
  screen.getByText('Tell us more about the problem.');
  fireEvent.changeText(screen.getByLabelText(/^Tell us more/), 'No sound from it');
  await settle();
  expect(screen.queryByText('Tell us more about the problem.')).toBeNull();
  expect(screen.getByRole('button', { name: 'Confirm return request' })).toBeEnabled();
});

it('says why nobody can request a return that costs more than it brings', async () => {
  const { refund, ...rest } = preview('9000');
  const answer = { ...rest, refund: { ...refund, estimated_refund: '-550' } };
  await openReturns(answersFor([item('a')], { [`POST ${AT}/a/return-preview`]: answer }));
  await fillForm();
  screen.getByText('The return costs more than you get back.');
  expect(screen.getByRole('button', { name: 'Confirm return request' })).toBeDisabled();
});

it('requests a return once for two taps, with the fee that was shown and its photo', async () => {
  const answers = answersFor([item('a')], { 'POST /consumer/returns/r1/evidence': () => refusal(503, 'Busy') });
  const { calls, queries } = await openReturns(answers);
  await fillForm();
  await press('Add photos or video');
  await press('Attach a photo (optional)');
  const send = screen.getByRole('button', { name: 'Confirm return request' });
  fireEvent.press(send);
  fireEvent.press(send);
  await settle();
  expect(calls(`POST ${AT}/a/returns`).map(({ body }) => body)).toEqual([
    {
      reason: 'The item does not work',
      quantity: 1,
      reasonCode: 'DEFECTIVE',
      declaredCondition: 'OPENED_UNUSED',
      originalPackagingAvailable: true,
      destinationType: 'PUDO_STATION',
      destinationId: 'p1',
      acceptedReturnFee: '0',
    },
  ]);
  screen.getByText(/^Return requested. Some evidence could not be sent/);
  expect(screen.queryByText('Back to returns')).toBeNull();

  answers['POST /consumer/returns/r1/evidence'] = {};
  answers[RETURNS] = { items: [item('a', { can_request: false, return: returned() })] };
  void queries.invalidateQueries();
  await settle();
  await press('Send this photo again');
  expect(screen.queryByText(/^Return requested. Some evidence/)).toBeNull();
});

it.each([
  ['which have arrived', 0],
  ['of which one may be missing', 1],
])('looks for two photos of a new return without an answer, %s', async (_, missing) => {
  const photo = 'POST /consumer/returns/r1/evidence';
  const answers = answersFor([item('a')]);
  const { calls } = await openReturns(answers);
  await fillForm();
  await press('Add photos or video');
  await press('Attach a photo (optional)');
  await press(/^Photos attached/);
  const evidence = () => Array(calls(photo).length - missing).fill({ kind: 'PHOTO' });
  answers[photo] = () => {
    answers[RETURNS] = () => ({
      items: [item('a', { can_request: false, return: returned({ evidence: evidence() }) })],
    });
    return refusal(502, 'Lost');
  };
  await press('Confirm return request');
  expect(calls(photo)).toHaveLength(2);
  expect(screen.queryAllByText(/Some evidence could not be sent/)).toHaveLength(missing);
});

it('offers a photo of a new return that was refused for good not once more, and still says that it is missing', async () => {
  const evidence = 'POST /consumer/returns/r1/evidence';
  const answers = answersFor([item('a')], { [evidence]: () => refusal(413, 'Too large') });
  const { calls } = await openReturns(answers);
  await fillForm();
  await press('Add photos or video');
  await press('Attach a photo (optional)');
  answers[RETURNS] = { items: [item('a', { can_request: false, return: returned() })] };
  await press('Confirm return request');
  expect(calls(evidence)).toHaveLength(1);
  screen.getByText(/^Return requested. Some evidence could not be sent/);
  screen.getByRole('button', { name: 'Add a photo to this return' });
  expect(screen.queryByText('Send this photo again')).toBeNull();
});

it('sends no photo that was taken off, and nothing that stood in a form before "Back to returns"', async () => {
  const evidence = 'POST /consumer/returns/r1/evidence';
  const { calls } = await openReturns(answersFor([item('a')], { [evidence]: {} }));
  const attach = async (...photos: string[]) => {
    await press('Add photos or video');
    for (const base64 of photos) {
      phone.photo = { base64, mimeType: 'image/jpeg' };
      await press(/^(Attach a photo|Photos attached)/);
    }
  };
  await press('Request a Return');
  fireEvent.changeText(screen.getByLabelText(/^Tell us more/), 'Another thing');
  await attach('AAAA');
  await press('Back to returns');
  await fillForm();
  expect(screen.getByLabelText(/^Tell us more/)).toHaveProp('value', '');
  await attach('BBBB', 'CCCC');
  await press('Remove photo 1');
  await press('Confirm return request');
  expect(calls(evidence).map(({ body }) => body)).toEqual([{ kind: 'PHOTO', file: 'CCCC' }]);
});

it('takes a lost answer for a success when the return is there, and else locks the form until that is known', async () => {
  const answers = answersFor([item('a')], { [`POST ${AT}/a/returns`]: noAnswer });
  const { calls } = await openReturns(answers);
  await fillForm();
  answers[RETURNS] = () => refusal(503, 'Busy');
  await press('Confirm return request');
  screen.getByText(/Check whether the return was already requested before trying again.$/);
  expect(screen.getByRole('button', { name: 'Confirm return request' })).toBeDisabled();

  answers[RETURNS] = { items: [item('a')] };
  await press('Check my returns');
  screen.getByText('This return was not requested yet. You can send it again.');
  answers[RETURNS] = { items: [item('a', { can_request: false, return: returned() })] };
  await press('Confirm return request');
  screen.getByText('Take the item to the return point');
  expect(calls(`POST ${AT}/a/returns`)).toHaveLength(2);
});

it('shows a request on its way to whoever comes back, and then the return', async () => {
  let answer: (_: object) => void = () => undefined;
  const answers = answersFor([item('a'), item('b')], {
    [`POST ${AT}/a/returns`]: () => new Promise<object>((resolve) => (answer = resolve)),
  });
  const { calls } = await openFolding(answers);
  fireEvent.press(screen.getAllByRole('button', { name: /^Request a Return/ })[0]);
  await settle();
  await fillOpenForm();
  await press('Confirm return request');
  await press('Fold');
  await press('Fold');
  screen.getByText('Sending your return request…');
  for (const button of screen.getAllByRole('button', { name: /^Request a Return/ })) expect(button).toBeDisabled();

  answers[RETURNS] = { items: [item('a', { can_request: false, return: returned() }), item('b')] };
  await act(async () => answer({ return_case_id: 'r1' }));
  await settle();
  screen.getByText('Take the item to the return point');
  expect(screen.queryByText('Sending your return request…')).toBeNull();
  expect(calls(`POST ${AT}/a/returns`)).toHaveLength(1);
});

it('offers no second request while the first does not show yet, also to whoever comes back', async () => {
  const answers = answersFor([item('a')]);
  const { queries } = await openFolding(answers);
  await fillForm();
  await press('Confirm return request');
  await press('Fold');
  await press('Fold');
  screen.getByText(/^Your return is requested/);
  expect(screen.queryByText('Request a Return')).toBeNull();

  answers[RETURNS] = { items: [item('a', { can_request: false, return: returned() })] };
  void queries.invalidateQueries();
  await settle();
  screen.getByText('Take the item to the return point');
  expect(screen.queryByText(/^Your return is requested/)).toBeNull();
});

it('takes only a new return for the one whose answer was lost, and leaves it as it stands', async () => {
  const earlier = item('a', { return: returned({ return_case_id: 'r0', state: 'RETURN_REJECTED' }) });
  const answers = answersFor([earlier], { [`POST ${AT}/a/returns`]: noAnswer });
  const { queries } = await openFolding(answers);
  await fillForm();
  answers[RETURNS] = () => refusal(503, 'Busy');
  await press('Confirm return request');
  await press('Fold');
  answers[RETURNS] = { items: [earlier] };
  await press('Fold');
  expect(screen.getByRole('button', { name: 'Request a Return' })).toBeDisabled();

  const found = { items: [item('a', { can_request: false, return: returned() })] };
  let answer: (_: object) => void = () => undefined;
  answers[RETURNS] = () => {
    answers[RETURNS] = () => new Promise<object>((resolve) => (answer = resolve));
    return found;
  };
  void queries.invalidateQueries();
  await settle();
  fireEvent.changeText(screen.getByLabelText("Receiver's PIN"), '24');
  answers[RETURNS] = found;
  await act(async () => answer(found));
  await settle();
  expect(screen.queryByText('Check my returns')).toBeNull();
  expect(screen.getByLabelText("Receiver's PIN")).toHaveProp('value', '24');
});

it('keeps the PIN typed for one return while the doubt about another one ends', async () => {
  const items = [item('a'), item('b')];
  const answers = answersFor(items, {
    [`POST ${AT}/a/returns`]: noAnswer,
    [`GET ${AT}/b/return-destinations`]: { options: [{ id: 'p1', name: 'Ntinda Pickup Point' }] },
    [`POST ${AT}/b/return-preview`]: preview(),
    [`POST ${AT}/b/returns`]: { return_case_id: 'r-b' },
  });
  await openReturns(answers);
  const request = async (name: RegExp) => {
    fireEvent.press(screen.getAllByRole('button', { name })[0]);
    await settle();
    await fillOpenForm();
  };
  await request(/^Request a Return.* a$/);
  answers[RETURNS] = () => refusal(503, 'Busy');
  await press('Confirm return request');
  answers[RETURNS] = { items };
  await request(/^Request a Return.* b$/);
  const found = {
    items: ['a', 'b'].map((id) => item(id, { can_request: false, return: returned({ return_case_id: `r-${id}` }) })),
  };
  let answer: (_: object) => void = () => undefined;
  answers[RETURNS] = () => {
    answers[RETURNS] = () => new Promise<object>((resolve) => (answer = resolve));
    return found;
  };
  await press('Confirm return request');
  const pin = () => screen.getAllByLabelText("Receiver's PIN")[1];
  fireEvent.changeText(pin(), '24');
  answers[RETURNS] = found;
  await act(async () => answer(found));
  await settle();
  expect(pin()).toHaveProp('value', '24');
});

it('stays free after a refusal, and asks for the new fee', async () => {
  const answers = answersFor([item('a')], { [`POST ${AT}/a/returns`]: () => refusal(409, 'The fee has changed.') });
  const { calls } = await openReturns(answers);
  await fillForm();
  answers[`POST ${AT}/a/return-preview`] = preview('3000');
  await press('Confirm return request');
  screen.getByText('The fee has changed.');
  answers[`POST ${AT}/a/returns`] = { return_case_id: 'r1' };
  await press('Confirm return request');
  expect(calls(`POST ${AT}/a/returns`).at(-1)?.body.acceptedReturnFee).toBe('3000');
});

it('sends a part back in four steps, but not when its refund changed meanwhile', async () => {
  const answers = answersFor([item('a')]);
  const { calls } = await openReturns(answers, { partItemIds: ['a'] });
  await fillPartForm();
  screen.getByText('Estimated refund: UGX 45,000');
  const seen = preview();
  answers[`POST ${AT}/a/return-preview`] = { ...seen, refund: { ...seen.refund, estimated_refund: '40000' } };
  await press('Send return request');
  screen.getByText('Return details changed. Check the return again.');
  screen.getByText('Estimated refund: UGX 40,000');
  expect(calls(`POST ${AT}/a/returns`)).toHaveLength(0);
  await press('Send return request');
  expect(calls(`POST ${AT}/a/returns`)).toHaveLength(1);
});

it('names the place to which a part goes before its return is sent', async () => {
  const options = [
    { id: 'p1', name: 'Wandegeya Pickup Point', nearest: true },
    { id: 'p2', name: 'Ntinda Pickup Point', address: 'Ntinda Road' },
  ];
  await openReturns(answersFor([item('a')], { [`GET ${AT}/a/return-destinations`]: { options } }), {
    partItemIds: ['a'],
  });
  await fillPartForm();
  screen.getByText('Take it to Wandegeya Pickup Point.');
  await press('Back');
  await press(/^Ntinda Pickup Point/);
  await press('Next');
  screen.getByText('Take it to Ntinda Pickup Point, Ntinda Road.');
});

it('says in each step of a part what it still needs', async () => {
  await openReturns(answersFor([item('a', { quantity: 2 })]), { partItemIds: ['a'] });
  await press('Return this part');
  for (const [missing, answer] of [
    ['Choose how many items to return.', 'All 2'],
    ['Choose a reason.', 'Another problem'],
    ['Tell us more about the problem.', 'Part does not work'],
    ['', 'Next'],
    ['Choose the condition of the item.', 'Still sealed'],
    ['Say whether you still have the original packaging.', 'No'],
    ['', 'Next'],
    ['', 'Next'],
  ] as const) {
    if (missing) screen.getByText(missing);
    expect(screen.queryByRole('button', { name: 'Next', disabled: missing !== '' })).not.toBeNull();
    await press(answer);
  }
  screen.getByText('Check before you send');
});

it('says that a part has no return point, unless it goes back to its shop', async () => {
  const answers = answersFor([item('a')], { [`GET ${AT}/a/return-destinations`]: { options: [] } });
  await openReturns(answers, { partItemIds: ['a'] });
  await fillPartForm();
  screen.getByText('Where will you take it?');
  screen.getByText(/^No return point is available/);
  screen.unmount();

  answers[`GET ${AT}/a/return-destinations`] = { original_method: 'MERCHANT', options: [] };
  await openReturns(answers, { partItemIds: ['a'] });
  await fillPartForm();
  await press('Back');
  screen.getByText('The shop where you collected it');
  expect(screen.queryByText(/^No return point is available/)).toBeNull();
});
