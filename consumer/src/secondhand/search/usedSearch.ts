import { isMotorPartsCategoryId } from '../../catalogue/preview/categoryAncestry';
import type { ConsumerRouteParams, UsedLimits } from '../../navigation/routes';

/** What is searched for and chosen among the things that people sell. */
export interface UsedChoices extends UsedLimits {
  /** Empty without a search. */
  q: string;
}

interface UsedScope {
  /** "MOTORS" are vehicle parts, "MARKET" is all else. */
  presentation: 'MARKET' | 'MOTORS';
  categoryId?: string;
}

export type UsedSearch = UsedChoices & UsedScope;

/** A category of vehicle parts belongs to the vehicle parts, even if the link says otherwise. */
export const usedScope = ({ categoryId, presentation }: NonNullable<ConsumerRouteParams['Used']>): UsedScope => ({
  presentation: isMotorPartsCategoryId(categoryId) || presentation === 'MOTORS' ? 'MOTORS' : 'MARKET',
  categoryId,
});

interface UsedWords {
  title: string;
  searchLabel: string;
  placeholder: string;
}

export const usedWords = ({ presentation }: UsedScope, categoryName?: string): UsedWords =>
  presentation === 'MOTORS'
    ? {
        title: categoryName ? `Spare parts: ${categoryName}` : 'Spare parts from people',
        searchLabel: 'Search spare parts',
        placeholder: 'e.g. brake pads',
      }
    : {
        title: categoryName ? `Marevo Second Hand: ${categoryName}` : 'Marevo Second Hand',
        searchLabel: 'Search used items',
        placeholder: 'Phones, furniture, clothes…',
      };
