import { screen } from '@testing-library/react-native';
import { openScreen, refusal } from '../../testing/openScreen';

it('warns of nothing that may have been done when a conversation can not be opened', async () => {
  const answers = { 'POST /consumer/assistant/threads/context': refusal(500, '') };
  await openScreen('DeepLink', { type: 'REFUND', id: 'r1', mode: 'conversation' }, answers, { assisted: false });
  expect(await screen.findByText("Couldn't open this chat")).toBeVisible();
  expect(screen.queryByText(/may have gone through/)).toBeNull();
});
