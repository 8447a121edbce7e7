import { createContext, useContext } from 'react';
import { useWindowDimensions } from 'react-native';
import { BREAKPOINTS } from '../theme/tokens';

export type WidthClass = 'compact' | 'medium' | 'expanded' | 'large' | 'xlarge';

const CLASSES = ['xlarge', 'large', 'expanded', 'medium'] as const;

export function widthClass(width: number): WidthClass {
  return CLASSES.find((name) => width >= BREAKPOINTS[name]) ?? 'compact';
}

/** Set by a frame that keeps its screens narrower than a wide window: they have no room for a second column. */
export const FrameWidthContext = createContext(Number.POSITIVE_INFINITY);

const useWidth = () => Math.min(useWindowDimensions().width, useContext(FrameWidthContext));

/** The width class of the window, or of a narrower frame in it; follows rotation and resizing. */
export function useBreakpoint(): WidthClass {
  return widthClass(useWidth());
}

/** Whether there is room for the layout from the named breakpoint on. */
export function useIsWide(breakpoint: keyof typeof BREAKPOINTS = 'expanded'): boolean {
  return useWidth() >= BREAKPOINTS[breakpoint];
}
