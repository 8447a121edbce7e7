import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Text } from 'react-native';
import { MessagePhotos } from '../../photos/MessagePhotos';
import * as dates from '../deviceDateText';
import type { ChatListMessage } from './chatListMessage';
import { MessageList } from './MessageList';

const createdAt = new Date().toISOString();

const message = (id: string, more?: Partial<ChatListMessage>): ChatListMessage => ({
  id,
  author: 'them',
  senderLabel: 'Sarah',
  body: `Text ${id}`,
  createdAt,
  ...more,
});

const scrollTo = (y: number, event = 'scroll') =>
  fireEvent(screen.getByTestId('list'), event, {
    nativeEvent: { contentOffset: { y }, contentSize: { height: 5000 }, layoutMeasurement: { height: 600 } },
  });

it('counts what arrives while the reader is away, until the reader returns', () => {
  const { rerender } = render(<MessageList testID="list" messages={[message('1')]} />);
  const show = (count: number) =>
    rerender(
      <MessageList testID="list" messages={Array.from({ length: count }, (_, index) => message(`${index + 1}`))} />,
    );

  scrollTo(160);
  show(2);
  expect(screen.queryByText('Newest')).toBeNull();
  scrollTo(161);
  screen.getByLabelText('Jump to the newest message');
  show(3);
  screen.getByText('1 new message');
  show(5);
  screen.getByLabelText('2 new messages. Jump to the newest');
  fireEvent.press(screen.getByText('2 new messages'));
  screen.getByText('Newest');
  scrollTo(0);
  expect(screen.queryByText('Newest')).toBeNull();

  // All that Android tells of a quick swipe.
  scrollTo(900, 'scrollEndDrag');
  screen.getByText('Newest');
  scrollTo(0, 'momentumScrollEnd');
  expect(screen.queryByText('Newest')).toBeNull();
});

it('counts none of the own messages', () => {
  const own = { author: 'me', state: 'sent' } as const;
  const { rerender } = render(<MessageList testID="list" messages={[message('1')]} />);
  scrollTo(500);
  rerender(<MessageList testID="list" messages={[message('1'), message('2', own)]} />);
  screen.getByText('Newest');
});

it('speaks a message as a whole, and offers only the ways out of a failure that there are', () => {
  const onRetry = jest.fn();
  const failed = message('2', { author: 'me', state: 'failed', onRetry });
  const { rerender } = render(<MessageList messages={[message('1', { text: 'Spoken' }), failed]} />);
  screen.getByLabelText(/^Sarah, .+: Spoken$/);
  screen.getByLabelText(/^You, .+: Text 2\. Not sent$/);
  expect(screen.queryByText('Edit message')).toBeNull();
  fireEvent.press(screen.getByText('Retry'));
  expect(onRetry).toHaveBeenCalledTimes(1);

  rerender(<MessageList messages={[message('1'), { ...failed, state: 'sent' }]} />);
  expect(screen.queryByText('Retry')).toBeNull();
});

it('says what arrives while the chat is open, and what was not sent, once', () => {
  jest.useFakeTimers();
  const own = (state: ChatListMessage['state']) => message('own', { author: 'me', state });
  const spoken = () => {
    const parts = [...screen.getAllByLabelText(/^Sarah/), screen.getByText(/Sending|Not sent/)];
    const aloud = parts.filter(({ props }) => props.accessibilityLiveRegion === 'polite');
    return aloud.map(({ props }) => props.accessibilityLabel?.slice(-6) ?? props.children);
  };
  const { rerender, unmount } = render(<MessageList messages={[message('2'), own('sending')]} />);
  expect(spoken()).toEqual([]);
  // An older message was loaded, and a new one has come. It stands above the user's own until that is confirmed.
  rerender(<MessageList messages={[message('1'), message('2'), message('3'), own('failed')]} />);
  expect(spoken()).toEqual(['Text 3', 'Not sent']);
  act(() => jest.advanceTimersByTime(5000));
  expect(spoken()).toEqual(['Not sent']);
  unmount();
  render(<MessageList messages={[message('3'), own('failed')]} />);
  expect(spoken()).toEqual([]);
  jest.useRealTimers();
});

it('asks for older messages only when there are some and none are on their way', () => {
  const onLoadOlder = jest.fn();
  const props = { testID: 'list', messages: [message('1')], onLoadOlder, intro: <Text>The beginning</Text> };
  const reachEnd = () => act(() => screen.getByTestId('list').props.onEndReached({ distanceFromEnd: 0 }));
  const { rerender } = render(<MessageList {...props} />);
  reachEnd();
  screen.getByText('The beginning');
  rerender(<MessageList {...props} hasOlder loadingOlder />);
  reachEnd();
  screen.getByText('Loading earlier messages…');
  expect(screen.queryByText('The beginning')).toBeNull();
  expect(onLoadOlder).not.toHaveBeenCalled();
  rerender(<MessageList {...props} hasOlder />);
  reachEnd();
  expect(onLoadOlder).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Loading earlier messages…')).toBeNull();
});

it('draws only the new row when the server sends the same messages and one more', () => {
  const rowTime = jest.spyOn(dates, 'deviceDateText');
  const { rerender } = render(<MessageList messages={[message('1', { author: 'me' })]} />);
  expect(rowTime).toHaveBeenCalledTimes(1);
  rerender(<MessageList messages={[message('1', { author: 'me' }), message('2')]} trailing={<Text>Writing…</Text>} />);
  screen.getByText('Text 2');
  screen.getByText('Writing…');
  expect(rowTime).toHaveBeenCalledTimes(2);
});

it('opens a photo beside the list, which may lose its rows to the keyboard', () => {
  const photos = <MessagePhotos photos={[{ photo_id: 'p1', url: '/files/p1' }]} onReport={async () => null} />;
  render(<MessageList testID="list" messages={[message('1', { body: photos })]} />);
  fireEvent.press(screen.getByTestId('chat-photo-p1'));
  fireEvent.press(screen.getByRole('button', { name: 'Report photo' }));
  fireEvent.changeText(screen.getByTestId('chat-photo-report-reason'), 'Stolen');
  expect(within(screen.getByTestId('list')).queryByTestId('chat-photo-viewer')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(screen.queryByTestId('chat-photo-viewer')).toBeNull();
});
