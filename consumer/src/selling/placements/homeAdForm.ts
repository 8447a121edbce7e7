import { typedAmount } from '@marevo/ui';
import type { HomeAd, HomePlacement } from '../../records/selling/advertising';

/** What the seller fills in. */
export interface HomeAdForm {
  placementCode: string;
  itemId: string;
  name: string;
  /** The most that a tap may cost. */
  bid: string;
  /** The most that all taps may cost. */
  budget: string;
  /** The words and the page of the search for the item. */
  search: string;
  cursor?: string;
}

export const newHomeAd = (listingId = ''): HomeAdForm => ({
  placementCode: '',
  itemId: listingId,
  name: '',
  bid: '',
  budget: '',
  search: '',
});

const moneyOf = (typed: string) => typedAmount(typed, { cents: true }) ?? '';

const amountProblem = (typed: string) =>
  typed === '' || Number(moneyOf(typed)) > 0 ? undefined : 'Enter an amount such as 500.';

/** What is wrong with the amounts as they are typed. */
export const moneyProblems = ({ bid, budget }: HomeAdForm) => ({
  bid: amountProblem(bid),
  budget:
    amountProblem(budget) ??
    (budget !== '' && Number(moneyOf(budget)) < Number(moneyOf(bid))
      ? 'The budget must cover at least one tap.'
      : undefined),
});

export const isFilledIn = (form: HomeAdForm): boolean => {
  const { placementCode, itemId, name, bid, budget } = form;
  const problems = moneyProblems(form);
  return [placementCode, itemId, name, bid, budget].every((text) => text.trim()) && !problems.bid && !problems.budget;
};

export const homeAdOf = (
  { itemId, name, bid, budget }: HomeAdForm,
  { productCode, subjectType, placementCode }: HomePlacement,
  vertical: string,
): HomeAd => ({
  vertical,
  productCode,
  subjects: [{ subjectType, subjectId: itemId.trim() }],
  billingModel: 'CPC',
  name: name.trim(),
  placementCodes: [placementCode],
  bidAmount: moneyOf(bid),
  lifetimeBudget: moneyOf(budget),
});
