import type { OfBusiness } from '../../records/business/marketplace';

interface MonthOfBusiness extends OfBusiness {
  month: string;
}

/** Fails for the records of another business or another month. */
export function ofMonth<Answer extends MonthOfBusiness>({ businessId, month }: MonthOfBusiness, answer: Answer) {
  if (answer?.businessId !== businessId || answer.month !== month) throw new Error('Business or month changed.');
  return answer;
}
