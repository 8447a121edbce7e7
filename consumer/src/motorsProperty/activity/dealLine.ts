/*
 * Words a deal in one line: the agreed price, then the stage and remaining steps for property, or
 * the sale summary for other deals.
 */
import { codeWords, countOf } from '@marevo/ui';
import { type AssetDealSummary, isCalledOff } from '../../records/assets/AssetDeal';
import { motorSaleSummary } from '../dealWords/dealPayment';
import { isStepLeft } from '../dealWords/dealSteps';
import { motorPrice } from '../facts/motorPrice';

/** "UGX 25,000,000 · Buyer has paid Marevo", or how many steps of a property deal are left. */
export function dealLine(deal: AssetDealSummary): string {
  const status = deal.vertical === 'PROPERTY' ? propertyStatus(deal) : motorSaleSummary(deal);
  return `${motorPrice(deal.agreed_price, 'UGX')} · ${status}`;
}

function propertyStatus(deal: AssetDealSummary): string {
  const stage = codeWords(deal.stage);
  // Returns before the count, since a deal called off has no steps to wait for, whatever its
  // milestones say.
  if (isCalledOff(deal)) return stage;
  return `${stage} · ${countOf((deal.milestones ?? []).filter(isStepLeft).length, 'step')} left`;
}
