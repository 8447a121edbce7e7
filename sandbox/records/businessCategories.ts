import { stateOf } from '../server/World';

/** What a business sells and buys. */
export interface BusinessCategories {
  /** By category, whether it may sell such goods. */
  selling: Map<string, { status: string; hidden: boolean; reason: string | null }>;
  /** Null if the business buys what it sells. */
  buying: string[] | null;
  motors: { status: string; roles: string[] };
  property: { status: string; roles: string[] };
}

/** By business. */
export const businessCategoriesIn = stateOf<Map<string, BusinessCategories>>(() => new Map());

export const businessCategories = (): BusinessCategories => ({
  selling: new Map([
    ['food', { status: 'APPROVED', hidden: false, reason: null }],
    ['home-appliances', { status: 'REJECTED', hidden: false, reason: 'Send a photo of your shop first.' }],
  ]),
  buying: null,
  motors: { status: 'NONE', roles: [] },
  property: { status: 'NONE', roles: [] },
});
