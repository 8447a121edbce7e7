import { IntoView } from '@marevo/ui';
import type { ReactNode } from 'react';

/** Brings the visit into view that its buyer has just asked for. */
export const AskedVisit = ({ isAskedFor, children }: { isAskedFor: boolean; children: ReactNode }) =>
  isAskedFor ? <IntoView>{children}</IntoView> : children;
