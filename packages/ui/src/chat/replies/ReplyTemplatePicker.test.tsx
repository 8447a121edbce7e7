import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { HumanChatApi } from '../humanChatApi';
import type { HumanChatThread } from '../humanChatThread';
import { makeHumanChatApi } from '../makeHumanChatApi';
import { ReplyTemplatePicker } from './ReplyTemplatePicker';
import type { ReplyTemplate } from './replyTemplate';

const reply = (label: string, more: Partial<ReplyTemplate> = {}): ReplyTemplate => ({
  id: label,
  label,
  text: `${label}!`,
  missing: [],
  own: false,
  category: null,
  ...more,
});

const choices = () =>
  screen.queryAllByRole('button', { name: /^Put the reply/ }).map((button) => button.props.accessibilityLabel);
const named = (...labels: string[]) => labels.map((label) => `Put the reply "${label}" in the message box`);

function show(api: Partial<HumanChatApi>, { simple = false, onPick = jest.fn() } = {}) {
  const thread = { thread_id: 't1' } as HumanChatThread;
  const full = { ...makeHumanChatApi(async () => null, ''), ...api };
  render(
    <QueryClientProvider client={new QueryClient()}>
      <ReplyTemplatePicker api={full} thread={thread} simple={simple} onPick={onPick} />
    </QueryClientProvider>,
  );
}

const toggle = () => fireEvent.press(screen.getByRole('button', { name: /(Show|Hide) saved replies/ }));

it('offers the saved replies by category, and closes when one is taken', async () => {
  const templates = [
    reply('Hello', { category: 'Greetings' }),
    reply('Where', { missing: ['order number'] }),
    reply('Hidden', { usable: false }),
    reply('Good day', { category: 'Greetings' }),
  ];
  const replyTemplates = jest.fn().mockRejectedValueOnce(new Error('Busy')).mockResolvedValue({ templates });
  const onPick = jest.fn().mockReturnValueOnce(false);
  show({ replyTemplates, quickReplies: () => [reply('Quick')] }, { onPick });
  expect(choices()).toEqual([]);

  toggle();
  expect(screen.getByText('Loading saved replies…')).toBeOnTheScreen();
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  expect(await screen.findByText('Greetings')).toBeOnTheScreen();
  expect(choices()).toEqual(named('Hello', 'Good day', 'Where'));

  const take = () => fireEvent.press(screen.getByRole('button', { name: /"Where"/ }));
  take();
  expect(choices()).toHaveLength(3);
  take();
  expect(onPick.mock.calls).toEqual([['Where!'], ['Where!']]);
  expect(choices()).toEqual([]);
});

it('shows three quick replies at once and the others in the list', async () => {
  const quick = ['1', '2', '3', '4', '5', '6'].map((label) => reply(label));
  const templates = [
    reply('6'),
    reply('Gaps', { missing: ['store name'] }),
    reply('Own', { missing: ['x'], own: true }),
  ];
  show({ quickReplies: () => quick, replyTemplates: async () => ({ templates }) }, { simple: true });
  expect(choices()).toEqual(named('1', '2', '3'));
  toggle();
  expect(await screen.findByText('Own')).toBeOnTheScreen();
  expect(choices()).toEqual(named('1', '2', '3', '4', '5', '6', 'Own'));
  expect(screen.queryByText('No more replies.')).toBeNull();
});
