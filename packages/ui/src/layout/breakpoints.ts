import { useWindowDimensions } from 'react-native';
import { BREAKPOINTS } from '../theme/tokens';

export type WidthClass = 'compact' | 'medium' | 'expanded' | 'large' | 'xlarge';

const CLASSES = ['xlarge', 'large', 'expanded', 'medium'] as const;

export function widthClass(width: number): WidthClass {
  return CLASSES.find((name) => width >= BREAKPOINTS[name]) ?? 'compact';
}

/** The width class of the window; follows rotation and resizing. */
export function useBreakpoint(): WidthClass {
  return widthClass(useWindowDimensions().width);
}

/** Whether the window is at least as wide as the named breakpoint. */
export function useIsWide(breakpoint: keyof typeof BREAKPOINTS = 'expanded'): boolean {
  return useWindowDimensions().width >= BREAKPOINTS[breakpoint];
}
