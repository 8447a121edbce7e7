import { codeWords, countOf } from '@marevo/ui';
import type { AssetDealSummary } from '../../records/assets/AssetDeal';
import { motorSaleSummary } from '../dealWords/dealPayment';
import { isStepLeft } from '../dealWords/dealSteps';
import { motorPrice } from '../facts/motorPrice';

/** "UGX 25,000,000 · Buyer has paid Marevo", or how many steps of a property deal are left. */
export function dealLine(deal: AssetDealSummary): string {
  const status = deal.vertical === 'PROPERTY' ? propertyStatus(deal) : motorSaleSummary(deal);
  return `${motorPrice(deal.agreed_price, 'UGX')} · ${status}`;
}

function propertyStatus({ stage, milestones, withdrawn_at }: AssetDealSummary): string {
  if (withdrawn_at) return codeWords(stage);
  return `${codeWords(stage)} · ${countOf((milestones ?? []).filter(isStepLeft).length, 'step')} left`;
}
