import { act, fireEvent, screen } from '@testing-library/react-native';
import { openScreen, press, settle } from '../../testing/openScreen';

it('goes on with what was half written to the support, and begins a new conversation once it is sent or deleted', async () => {
  const ids = ['c1', 'c2'];
  const { container } = await openScreen(
    'ChatHistory',
    undefined,
    {
      'GET /consumer/chats': [],
      'POST /consumer/support/conversations': () => ({ conversation_id: ids.shift() }),
      'GET /consumer/support/conversations/c1': { conversation_id: 'c1', messages: [] },
      'GET /consumer/support/conversations/c2': { conversation_id: 'c2', messages: [] },
    },
    { assisted: false },
  );
  const box = () => screen.getByPlaceholderText('Describe what happened');
  const comeBack = async () => {
    await act(async () => container.goBack());
    await settle();
    await press('Marevo Support');
    await settle();
  };
  await press('Marevo Support');
  await settle();
  fireEvent.changeText(box(), 'The rider asked for more');
  await comeBack();
  expect(box()).toHaveDisplayValue('The rider asked for more');
  fireEvent.changeText(box(), '');
  expect(ids).toEqual(['c2']);
  await comeBack();
  expect(ids).toEqual([]);
});
