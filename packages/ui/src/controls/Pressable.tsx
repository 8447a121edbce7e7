import { type ComponentProps, useContext, useEffectEvent, useState } from 'react';
import { type GestureResponderEvent, Platform, Pressable as PlatformPressable } from 'react-native';
import { ClosedContext } from '../surroundings/ClosedContext';
import { pressByKey } from './pressByKey';
import { noteTap } from './sameTap';
import { countsAsTap } from './secondTap';
import { useUndrawn } from './undrawn';
import { useKeptFocus } from './useKeptFocus';

interface PressableProps extends ComponentProps<typeof PlatformPressable> {
  /**
   * What a tap does, if no `accessibilityLabel` says so. When it changes, the control counts as another one: the second
   * tap on "Show PIN" must not hide the PIN.
   */
  act?: string;
  /**
   * Controls of one group, such as the dots of a pattern, count as one control: the user taps them in quick succession.
   */
  group?: object;
}

const KEYS = Platform.OS === 'web' && { onKeyDownCapture: pressByKey };

/**
 * What every control that takes taps is made of. People tap twice, and by then another control may stand under the
 * finger: the second tap then counts for nothing.
 */
export function Pressable({ act, group, onPress, ...props }: PressableProps) {
  const isClosed = useContext(ClosedContext);
  const disabled = isClosed || props.disabled;
  const keepFocus = useKeptFocus(Boolean(disabled));
  const name = act ?? props.accessibilityLabel;
  const [control, setControl] = useState({ name });
  // A control that takes no taps may only tell of its work, such as "Saving…": afterwards it is the same control again.
  if (!disabled && control.name !== name) setControl({ name });
  const { whenDrawn } = useUndrawn();
  const look = [name, props['aria-checked'], props['aria-selected'], props['aria-expanded']].join();
  // The name without its numbers, which may change while a tap waits: "Add 1 item" and "Add 12 items" are one button.
  const words = name?.replace(/[\W\d]|s\b/g, '');
  // What the user saw at the tap. An earlier tap on this control may have made "Remove" of "−", or turned a switch. A
  // tap on another one may have made "Add to cart" of "Go to cart".
  const seenBy = (isAgain: boolean) => (isAgain ? look : words);
  const tap = useEffectEvent((event: GestureResponderEvent, isAgain: boolean, seen?: string) => {
    // React Native checks `disabled` when the finger comes down: an earlier tap may have disabled the control since.
    if (disabled || seen !== seenBy(isAgain)) return;
    if (!countsAsTap(group ?? control, event, group ? undefined : look)) return;
    noteTap(control);
    onPress?.(event);
  });
  const press = (event: GestureResponderEvent) => {
    event?.persist?.();
    keepFocus?.();
    whenDrawn((isAgain) => tap(event, isAgain, seenBy(isAgain)));
  };
  return <PlatformPressable {...props} {...KEYS} disabled={disabled} onPress={onPress ? press : onPress} />;
}
