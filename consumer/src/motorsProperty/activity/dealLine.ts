import { codeWords, countOf } from '@marevo/ui';
import type { AssetDealSummary } from '../../records/assets/AssetDeal';
import { motorSaleSummary } from '../dealWords/dealPayment';
import { isStepLeft } from '../dealWords/dealSteps';
import { motorPrice } from '../facts/motorPrice';

/** "UGX 25,000,000 · Buyer has paid Marevo", or how many steps of a property deal are left. */
export function dealLine(deal: AssetDealSummary): string {
  const { vertical, agreed_price, stage, milestones } = deal;
  const status =
    vertical === 'PROPERTY'
      ? `${codeWords(stage)} · ${countOf((milestones ?? []).filter(isStepLeft).length, 'step')} left`
      : motorSaleSummary(deal);
  return `${motorPrice(agreed_price, 'UGX')} · ${status}`;
}
