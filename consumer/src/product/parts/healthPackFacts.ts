import type { Specification } from '../../records/goods/listingFacts';
import type { HealthDetail } from '../../records/goods/productDetail';

/** What a shop states of a health product, in the order and the words in which it matters. */
export const healthPackFacts = (
  health: Pick<HealthDetail, 'preferred_questions'>,
  specifications: readonly Specification[] | null | undefined,
): Specification[] =>
  health.preferred_questions.flatMap(({ key, label }) =>
    (specifications ?? [])
      .filter((one) => one.key === key && typeof one.value === 'string' && one.value.trim() !== '')
      .map((one) => ({ ...one, label })),
  );
