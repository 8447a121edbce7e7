import { hundredths } from '../../format/hundredths';
import type { Recovery } from './PayoutSummary';

export const owes = (recovery?: Recovery | null): boolean => Boolean(recovery) && hundredths(recovery?.owed ?? 0) > 0;
