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
   * What a tap does, where no `accessibilityLabel` says it. When it changes, the control is another one: the second tap on
   * "Show PIN" must not hide the PIN.
   */
  act?: string;
  /** Several that are tapped in quick succession, such as the dots of a pattern, count as one control. */
  group?: object;
}

const KEYS = Platform.OS === 'web' && { onKeyDownCapture: pressByKey };

/**
 * What every control that takes taps is made of. People tap twice, and by then another control may stand under the
 * finger: its tap counts for nothing.
 */
export function Pressable({ act, group, onPress, ...props }: PressableProps) {
  const isClosed = useContext(ClosedContext);
  const disabled = isClosed || props.disabled;
  const keepFocus = useKeptFocus(Boolean(disabled));
  const name = act ?? props.accessibilityLabel;
  const [control, setControl] = useState({ name });
  // What takes no taps only tells of its work, such as "Saving…": afterwards it is the same control again.
  if (!disabled && control.name !== name) setControl({ name });
  const { whenDrawn } = useUndrawn();
  const look = [name, props['aria-checked'], props['aria-selected'], props['aria-expanded']].join();
  // What is typed or counted meanwhile may go on in the name, such as "Add 1 item" and "Add 12 items".
  const words = name?.replace(/[\W\d]|s\b/g, '');
  // The first of two taps may have made "Remove" of "−", or turned a switch; another one "Add to cart" of "Go to cart".
  const seenBy = (isAgain: boolean) => (isAgain ? look : words);
  const tap = useEffectEvent((event: GestureResponderEvent, isAgain: boolean, seen?: string) => {
    // React Native asks whether it is disabled when the finger comes down: an earlier tap may have done that since.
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
