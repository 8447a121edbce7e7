import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { ChatSupportDialog } from '../chat/ChatSupportDialog';
import { floatingAssistantFor } from '../layout/navigation/floatingAssistant';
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

// Stands before all that draw the button: it has its words only once.
it('shows its words on the first page for five seconds, and never again', () => {
  jest.useFakeTimers();
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  const words = () => screen.queryAllByText('Chat with Marevo AI').length;
  const buttons = (route: string) => (
    <>
      <AssistantFab onPress={jest.fn()} />
      <AssistantFab onPress={jest.fn()} routeKey={route} testID="leaves" />
    </>
  );
  const { rerender, unmount } = render(buttons('home'));
  const left = screen.getByTestId('leaves');
  fireEvent(left, 'layout', { nativeEvent: { layout: { width: 220 } } });
  pass(4000);
  expect(words()).toBe(2);
  rerender(buttons('orders'));
  expect(words()).toBe(1);
  // A tap on its words may be on its way.
  expect(left).toHaveStyle({ minWidth: 220 });
  pass(300);
  expect(left).toHaveStyle({ minWidth: 0 });
  rerender(buttons('home'));
  expect(words()).toBe(1);
  pass(700);
  expect(words()).toBe(0);

  unmount();
  render(buttons('home'));
  expect(words()).toBe(0);
  jest.useRealTimers();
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
