import { act, renderHook } from '@testing-library/react-native';
import { DeviceEventEmitter, Keyboard, type View } from 'react-native';
import { useKeyboardOverlap } from './useKeyboardOverlap';

const keyboard = (event: 'keyboardDidShow' | 'keyboardDidHide', screenY: number) =>
  act(() => DeviceEventEmitter.emit(event, { endCoordinates: { screenX: 0, screenY, width: 400, height: 300 } }));

/** A view from 100 to 700 in a window 800 high: a header above it, a navigation bar below. */
const placed = { measureInWindow: (done: (...frame: number[]) => void) => done(0, 100, 400, 600) } as View;

function overlapping() {
  const { result } = renderHook(useKeyboardOverlap);
  result.current.view.current = placed;
  return result;
}

it('gives up only the height that the keyboard takes from the view', () => {
  const result = overlapping();
  keyboard('keyboardDidShow', 500);
  expect(result.current.overlap).toBe(200);
  keyboard('keyboardDidShow', 450);
  expect(result.current.overlap).toBe(250);
  keyboard('keyboardDidHide', 800);
  expect(result.current.overlap).toBe(0);
});

it('knows of a keyboard that was up before the screen opened', () => {
  expect(Keyboard.isVisible()).toBe(false);
  keyboard('keyboardDidShow', 500);
  const result = overlapping();
  act(() => result.current.onLayout());
  expect(result.current.overlap).toBe(200);
  keyboard('keyboardDidHide', 800);
});
