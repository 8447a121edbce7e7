/*
 * Drives the screen for wanted alerts against faked server answers. The answers stay changeable
 * while a test runs, so each test alters them between presses to play a server whose state moves
 * on. What is checked is the text on screen, the state of the submit button and the requests that
 * were sent.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { type Answers, noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

const LIST = 'GET /consumer/wanted';
const FILE = 'POST /consumer/wanted';
/**
 * The slash in the id shows that it is encoded in the path: 'a/1' is requested as 'a%2F1'.
 */
const fan = { alert_id: 'a/1', query: 'Fan', channels: ['B2C', 'C2C'], budget_max: '50000', matches_sent: 3 };
const submit = () => screen.getByRole('button', { name: 'Notify me when available' });
async function open(answers: Answers) {
  const opened = await openScreen('WantedAlerts', undefined, answers, { assisted: false });
  await settle();
  return opened;
}

it('calls the list empty only when it was read, and stops an alert', async () => {
  const answers: Answers = { [LIST]: refusal(500, 'Broken') };
  const { calls } = await open(answers);
  expect(screen.queryByText('No alerts yet')).toBeNull();
  answers[LIST] = () => ({
    alerts: [fan, { ...fan, alert_id: 'b', query: 'Sofa', channels: ['B2B'], budget_max: null }],
  });
  await press('Try again');
  screen.getByText('Shops + Personal sellers · up to UGX 50,000 · 3 found');
  screen.getByText('Wholesale · 3 found');

  await press('Stop Fan');
  screen.getByText('The test answers no DELETE /consumer/wanted/a%2F1.');
  // The answer is lost, but the alert is gone.
  answers['DELETE /consumer/wanted/a%2F1'] = noAnswer;
  // The list must be empty before the second press, because it is what proves the stop.
  answers[LIST] = { alerts: [] };
  await press('Stop Fan');
  screen.getByText('No alerts yet');
  expect(calls('DELETE /consumer/wanted/a%2F1')).toHaveLength(2);
});

it('knows its alert when the answer was lost', async () => {
  const answers: Answers = { [LIST]: { alerts: [] } };
  // Stores the alert and then loses the answer, so the list read at opening lacks it and the next
  // one has it.
  answers[FILE] = () => {
    answers[LIST] = { alerts: [fan] };
    return noAnswer();
  };
  await open(answers);
  // The trailing space and the comma in the budget must not keep the wish from matching the stored
  // 'Fan' and '50000'.
  fireEvent.changeText(screen.getByLabelText('What do you need?'), 'Fan ');
  fireEvent.changeText(screen.getByLabelText('Budget (UGX, optional)'), '50,000');
  await press('Notify me when available');
  screen.getByText('Your alert is saved.');
});

it('files an alert once, until the wish changes', async () => {
  const answers: Answers = { [LIST]: { alerts: [] }, [FILE]: refusal(400, 'Be more exact.') };
  const { calls } = await open(answers);
  const need = screen.getByLabelText('What do you need?');
  fireEvent.changeText(need, ' f ');
  // One letter between spaces is too short to be sent.
  expect(submit()).toBeDisabled();
  fireEvent.changeText(need, ' Fan ');
  await press('Notify me when available');
  screen.getByText('Be more exact.');

  answers[LIST] = { alerts: [fan] };
  answers[FILE] = {
    message: 'We will.',
    already_available: [{ ref: 'r', name: 'Old fan', price: 9000, seller: 'Ann' }],
  };
  fireEvent.changeText(screen.getByLabelText('Budget (UGX, optional)'), '50,000');
  await press('Notify me when available');
  screen.getByText('• Old fan — UGX 9,000 (Ann)');
  expect(submit()).toBeDisabled();
  fireEvent.changeText(need, 'Fans');
  expect(submit()).toBeEnabled();
  // The refused wish could be sent again once a budget was added. The first body has no
  // `budgetMax` at all, since none was typed.
  expect(calls(FILE).map(({ body }) => body)).toEqual([{ query: 'Fan' }, { query: 'Fan', budgetMax: '50000' }]);

  // Going back to the filed wish locks the button again.
  fireEvent.changeText(need, 'Fan');
  expect(submit()).toBeDisabled();
  answers['DELETE /consumer/wanted/a%2F1'] = null;
  // The list still answers with the alert, so it is the stop itself that unlocks the button, not a
  // changed list.
  await press('Stop Fan');
  expect(submit()).toBeEnabled();
});
