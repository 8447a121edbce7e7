import { hundredths } from '@marevo/ui/hundredths';

/** The whole percentage paid. It says 100 only when exactly the total was paid. */
export function instalmentProgress(paid: string, total: string): number {
  const [part, all] = [hundredths(paid), hundredths(total)];
  if (!Number.isFinite(part) || !Number.isFinite(all) || all <= 0 || part < 0) return 0;
  return part === all ? 100 : Math.min(99, Math.floor((part * 100) / all));
}
