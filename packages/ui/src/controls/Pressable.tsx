import { type ComponentProps, useMemo } from 'react';
import { type GestureResponderEvent, Pressable as PlatformPressable } from 'react-native';
import { noteTap } from './sameTap';
import { countsAsTap } from './secondTap';

interface PressableProps extends ComponentProps<typeof PlatformPressable> {
  /**
   * What a tap does, where no `accessibilityLabel` says it. When it changes, the control is another one: the second tap on
   * "Show PIN" must not hide the PIN.
   */
  act?: string;
}

/**
 * What every control that takes taps is made of. People tap twice, and by then another control may stand under the
 * finger: its tap counts for nothing.
 */
export function Pressable({ act, onPress, ...props }: PressableProps) {
  const name = act ?? props.accessibilityLabel;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another name makes another control of it.
  const control = useMemo(() => ({}), [name]);
  const press = (event: GestureResponderEvent) => {
    if (!countsAsTap(control, event)) return;
    noteTap(control);
    onPress?.(event);
  };
  return <PlatformPressable {...props} onPress={onPress ? press : onPress} />;
}
