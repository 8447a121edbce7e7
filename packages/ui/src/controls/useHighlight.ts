import { useState } from 'react';
import type { NativeSyntheticEvent, TargetedEvent, ViewStyle } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { tintForeground } from '../theme/tints';

/** A ring that stays inside the control, since a list or a strip would cut off what reaches over its edge. */
export const INNER_RING = { offset: -2 };

interface FocusRing {
  /** From the edge of the control outwards. */
  offset?: number;
  /** The accent colour unless given. */
  color?: string;
}

/**
 * Whether a pointer rests on a control, and the outline that shows keyboard focus. Spread `handlers` on the control's
 * Pressable and put `focusRing` into its style.
 */
export function useHighlight({ offset = 2, color }: FocusRing = {}) {
  const theme = useTheme();
  const [hovered, setHovered] = useState(false);
  const [focused, setFocused] = useState(false);
  const focusRing: ViewStyle | false = focused && {
    outlineStyle: 'solid',
    outlineWidth: 2,
    outlineOffset: offset,
    outlineColor: color ?? tintForeground(theme.primaryAction, theme),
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
