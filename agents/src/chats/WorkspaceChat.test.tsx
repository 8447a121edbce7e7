import { answers } from '@marevo/device/testing';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { holdToken } from '../session/bearerToken';
import { queryCache } from '../session/queryCache';
import { startAgentStorage } from '../session/startAgentStorage';
import { WorkspaceChat } from './WorkspaceChat';

const THREAD = {
  thread_id: 't1',
  counterpart: 'Marevo Support',
  counterpart_type: 'SUPPORT',
  access: 'OPEN',
  messages: [],
};

async function openThread() {
  render(
    <QueryClientProvider client={queryCache}>
      <WorkspaceChat base="/agents/commerce" commerce chatToOpen="t1" />
    </QueryClientProvider>,
  );
  return screen.findByLabelText('Message');
}

it('shows the next agent nothing of what the last one wrote', async () => {
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (_, options) =>
      options?.method === 'POST' ? new Response('{}', { status: 503 }) : new Response(JSON.stringify(THREAD)),
    );
  holdToken('grace');
  const box = await openThread();
  fireEvent.changeText(box, 'Where is it?');
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Send' })));
  fireEvent.changeText(box, 'And the rice');
  screen.unmount();
  expect(await openThread()).toHaveProp('value', 'And the rice');
  screen.getByText('Where is it?');

  screen.unmount();
  holdToken('moses');
  expect(await openThread()).toHaveProp('value', '');
  expect(screen.queryByText('Where is it?')).toBeNull();
});

it('still has what an agent typed after the app has ended, and for them alone', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(JSON.stringify(THREAD)));
  startAgentStorage();
  holdToken('t1', 'grace');
  fireEvent.changeText(await openThread(), 'Where is it?');
  expect(screen.queryByText(/storage/i)).toBeNull();
  await waitFor(() => expect([...answers.storedItems.values()]).toEqual([expect.stringMatching(/^enc2:/)]));
  screen.unmount();

  // A new sign-in forgets all that memory holds, as the end of the app does.
  holdToken('t2', 'moses');
  expect(await openThread()).toHaveProp('value', '');
  screen.unmount();
  holdToken('t3', 'grace');
  const box = await openThread();
  await waitFor(() => expect(box).toHaveProp('value', 'Where is it?'));
  screen.unmount();
});
