import { useState } from 'react';
import type { NativeSyntheticEvent, TargetedEvent, ViewStyle } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { tintForeground } from '../theme/tints';

/**
 * Whether a pointer rests on a control, and the outline that shows keyboard focus. Spread `handlers` on the control's
 * Pressable and put `focusRing` into its style.
 */
export function useHighlight() {
  const theme = useTheme();
  const [hovered, setHovered] = useState(false);
  const [focused, setFocused] = useState(false);
  const focusRing: ViewStyle | false = focused && {
    outlineStyle: 'solid',
    outlineWidth: 2,
    outlineOffset: 2,
    outlineColor: tintForeground(theme.primaryAction, theme),
  };
  const handlers = {
    onHoverIn: () => setHovered(true),
    onHoverOut: () => setHovered(false),
    onFocus: ({ target }: NativeSyntheticEvent<TargetedEvent>) => setFocused(isKeyboardFocus(target)),
    onBlur: () => setFocused(false),
  };
  return { hovered, focusRing, handlers };
}

/** A browser also focuses what was clicked, and knows the difference. A phone focuses for a keyboard only. */
function isKeyboardFocus(target: unknown): boolean {
  return typeof Element === 'undefined' || !(target instanceof Element) || target.matches(':focus-visible');
}
