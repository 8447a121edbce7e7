import type { ReactNode } from 'react';

export interface WholesaleSectorsProps {
  initialSearch?: string;
  /** Spare parts alone. */
  parts?: boolean;
  /** Stand under the search box while nothing is searched. */
  shortcuts?: ReactNode;
}

/** Finds wholesale goods by category and by words. */
export const WholesaleSectors = (_: WholesaleSectorsProps) => null;
