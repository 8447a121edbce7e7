/** What a business sells and buys. */
export interface BusinessCategoriesView {
  selling: SellingCategory[];
  /** All that the business can choose from. */
  categories: BusinessCategory[];
  motors: BusinessActivity<'DEALER' | 'BROKER'> | null;
  property: BusinessActivity<'AGENT' | 'DEVELOPER'> | null;
  /** The business still sells under an older classification, without chosen categories. */
  sellingUnrestricted: boolean;
  /** The buying categories are taken from what the business sells. */
  buyingIsDefault: boolean;
  buyingCategoryIds: string[];
}

export interface BusinessCategory {
  id: string;
  name: string;
  /** "MOTORS" and "PROPERTY" are no categories to choose, but activities. */
  vertical: string;
  /** Goods of this kind are sold wholesale. */
  b2b: boolean;
  image_url?: string | null;
  image_fallback_url?: string | null;
}

export interface SellingCategory {
  category: BusinessCategory;
  /** Such as "APPROVED" or "PENDING". */
  status: string;
  /** Left out of the business's own view of its store. */
  hidden: boolean;
  reason: string | null;
}

interface BusinessActivity<Role> {
  /** "NONE", "ACTIVE", "PENDING", "NEEDS_REVIEW", "DENIED" or another word. */
  status: string;
  roles: Role[] | null;
}
