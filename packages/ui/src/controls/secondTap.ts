import type { GestureResponderEvent } from 'react-native';

/** People tap a second time 100 to 400 ms after the first. */
const SECOND_TAP_MS = 450;
const SAME_PLACE = 40;

interface Tap {
  control: object;
  look?: string;
  at: number;
  x: number;
  y: number;
}

/** The last tap. Kept here and not by its control, which may be gone by the second tap. */
let last: Tap | undefined;

/**
 * False for the second tap of a double tap if it hits another control than the first, or the same control with a new
 * look: it must not turn off what the first one turned on. The touch's own time counts, since a busy phone hands over
 * both taps late.
 */
export function countsAsTap(control: object, event?: GestureResponderEvent, look?: string): boolean {
  const touch = touchOf(event);
  if (!touch) return true;
  const { at, x, y } = touch;
  const isSecond =
    last !== undefined && at - last.at < SECOND_TAP_MS && Math.hypot(x - last.x, y - last.y) < SAME_PLACE;
  const counts = !isSecond || (last?.control === control && last.look === look);
  last = { ...(counts || !last ? { control, look } : last), at, x, y };
  return counts;
}

/** Nothing for keys and screen readers, whose taps have no place. */
function touchOf(event: GestureResponderEvent | undefined) {
  // A browser's click has `timeStamp`, and a `detail` of 0 where no pointer was involved.
  const touch: { pageX?: number; pageY?: number; timestamp?: number; timeStamp?: number; detail?: number } | undefined =
    event?.nativeEvent;
  const { pageX: x, pageY: y, timestamp, timeStamp, detail } = touch ?? {};
  const at = timestamp ?? timeStamp;
  return x === undefined || y === undefined || at === undefined || detail === 0 ? undefined : { x, y, at };
}
