/*
 * Opens support from the list of chats against canned answers, leaves and comes back, to see when
 * a draft is kept and when a new conversation begins. `openSupport` leaves a half-written message
 * in `c1`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, openScreen, press, refusal, settle } from '../../testing/openScreen';

const CHAT = 'GET /consumer/support/conversations/c1';

async function openSupport() {
  // Each new conversation takes one id off this list, so what is left tells how many were begun:
  // `c2` after one, nothing after two.
  const ids = ['c1', 'c2'];
  const answers: Answers = {
    'GET /consumer/chats': [],
    'POST /consumer/support/conversations': () => ({ conversation_id: ids.shift() }),
    [CHAT]: { conversation_id: 'c1', messages: [] },
    'GET /consumer/support/conversations/c2': { conversation_id: 'c2', messages: [] },
  };
  const { container } = await openScreen('ChatHistory', undefined, answers, { assisted: false });
  const comeBack = async () => {
    await act(async () => container.goBack());
    await settle();
    await press('Marevo Support');
    await settle();
  };
  await press('Marevo Support');
  await settle();
  fireEvent.changeText(box(), 'The rider asked for more');
  return { answers, comeBack, ids };
}

const box = () => screen.getByPlaceholderText('Describe what happened');

it('goes on with what was half written to the support, and begins a new conversation once it is sent or deleted', async () => {
  const { comeBack, ids } = await openSupport();
  await comeBack();
  expect(box()).toHaveDisplayValue('The rider asked for more');
  // An empty box stands for a message sent or deleted. Emptying it creates nothing yet; the next
  // visit does.
  fireEvent.changeText(box(), '');
  expect(ids).toEqual(['c2']);
  await comeBack();
  expect(ids).toEqual([]);
});

it('takes the words along to a new conversation where theirs is gone', async () => {
  const { answers, comeBack, ids } = await openSupport();
  // Replaces the answer in the object that the open screen was given, so the next read of `c1`
  // fails.
  answers[CHAT] = refusal(404, 'Not found');
  await comeBack();
  screen.getByText('This conversation was not found.');
  await comeBack();
  // The second visit has begun `c2`, and the words written in `c1` are in its box.
  expect(box()).toHaveDisplayValue('The rider asked for more');
  expect(ids).toEqual([]);
});
