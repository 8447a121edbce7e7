import { cachedRead } from '@marevo/ui';
import { get, post } from '../call';

/**
 * The sales of the last days, or of all time.
 * @public
 */
export const salesReport = (days: number | 'all') =>
  cachedRead(`sales-report:${days}`, () =>
    get(`/merchants/reports/sales?${days === 'all' ? 'period=all' : `days=${days}`}`),
  );

/**
 * Tells what became of a proposal of the assistant. Nobody waits for it, and nobody hears when it fails.
 * @public
 */
export function reportAssistantEvent(event: string, proposalId?: string): void {
  if (proposalId) post('/merchants/assistant/telemetry', { event, proposalId }).catch(() => undefined);
}
