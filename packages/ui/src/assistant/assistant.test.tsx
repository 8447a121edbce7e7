import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { ChatSupportDialog } from '../chat/ChatSupportDialog';
import { floatingAssistantFor } from '../layout/navigation/floatingAssistant';
import { ScreenContainer } from '../layout/ScreenContainer';
import { AssistantFab } from './AssistantFab';
import { PrimaryTabBar } from './PrimaryTabBar';

const keyboard = (event: 'keyboardDidShow' | 'keyboardDidHide') =>
  act(() => DeviceEventEmitter.emit(event, { endCoordinates: { screenX: 0, screenY: 500, width: 400, height: 300 } }));

it.each([
  ['Home', {}, true, 88],
  ['Cart', {}, false, 0],
  ['Ask', {}, false, 0],
  ['Map', { hiddenOn: ['Map'] }, false, 0],
  ['Chat', {}, true, 0],
  ['Chat', { wide: true }, false, 0],
  ['Chat', { chatInbox: 'Inbox' }, true, 88],
  ['', {}, false, 0],
])('the button on route "%s" with %j', (route, options, show, clearance) => {
  expect(floatingAssistantFor(route, { aiRoutes: ['Ask'], ...options })).toEqual({ show, clearance });
});

it('leaves the room to the keyboard, also to one that was up before', () => {
  const onPress = jest.fn();
  const { unmount } = render(<AssistantFab onPress={onPress} />);
  fireEvent.press(screen.getByLabelText('Open Marevo AI'));
  expect(onPress).toHaveBeenCalledTimes(1);
  keyboard('keyboardDidShow');
  expect(screen.queryByLabelText('Open Marevo AI')).toBeNull();

  unmount();
  render(<AssistantFab onPress={onPress} />);
  expect(screen.queryByLabelText('Open Marevo AI')).toBeNull();
  keyboard('keyboardDidHide');
  screen.getByLabelText('Open Marevo AI');
});

it('folds to its icon for as long as the page that was scrolled is in front', () => {
  jest.useFakeTimers();
  const pages = (...names: string[]) => (
    <>
      {names.map((name) => (
        <ScreenContainer key={name} testID={name} />
      ))}
      <AssistantFab onPress={jest.fn()} />
    </>
  );
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  const scroll = (page: string, y: number) => {
    fireEvent.scroll(screen.getByTestId(page), { nativeEvent: { contentOffset: { y } } });
    pass(100);
  };
  const isFolded = () => screen.queryByText('Chat with Marevo AI') === null;
  const button = () => screen.getByLabelText('Open Marevo AI');

  const { rerender } = render(pages('shop'));
  fireEvent(button(), 'layout', { nativeEvent: { layout: { width: 220 } } });
  scroll('shop', 7);
  expect(isFolded()).toBe(false);
  scroll('shop', 8);
  expect(isFolded()).toBe(true);
  // A tap on its words may be on its way.
  expect(button()).toHaveStyle({ minWidth: 220 });
  pass(300);
  expect(button()).toHaveStyle({ minWidth: 0 });
  scroll('shop', 0);
  expect(isFolded()).toBe(true);

  rerender(pages('shop', 'product'));
  // After a quick swipe, the page goes on moving below the next one.
  scroll('shop', 300);
  expect(isFolded()).toBe(false);
  rerender(pages('shop'));
  expect(isFolded()).toBe(true);
  jest.useRealTimers();
});

it('closes the help topics with a tap beside them', () => {
  const onClose = jest.fn();
  render(<ChatSupportDialog open onClose={onClose} />);
  screen.getByRole('header', { name: 'Get help from Marevo' });
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(onClose).toHaveBeenCalledTimes(1);
});

it('binds the primary tabs to routes', () => {
  const navigate = jest.fn();
  const routes = { assistant: 'Ask', app: 'Home', history: 'Past', historyChildren: ['PastChat'] };
  const { rerender } = render(<PrimaryTabBar activeRoute="PastChat" routes={routes} navigate={navigate} />);
  screen.getByRole('tab', { name: 'Chat History', selected: true });
  rerender(<PrimaryTabBar activeRoute="Orders" routes={routes} navigate={navigate} />);
  screen.getByRole('tab', { name: 'App', selected: true });
  fireEvent.press(screen.getByRole('tab', { name: 'Marevo AI' }));
  expect(navigate).toHaveBeenCalledWith('Ask');
});
