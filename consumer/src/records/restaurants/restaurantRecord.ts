import type { MealOption } from './mealOption';

/** A dish that stands for a restaurant in lists. */
export interface DishPreview {
  merchant_product_id: string;
  name: string;
  usual_price?: number | string | null;
  /** True if some choices cost more than this price. */
  from_price?: boolean;
  photo_url?: string | null;
}

export interface FoodType {
  category_id: string;
  name: string;
  image_url?: string | null;
  image_fallback_url?: string | null;
}

/** A restaurant, as lists show it. */
export interface RestaurantRecord {
  merchant_id: string;
  /** Used in place of `merchant_id` to open the menu, if there is one. */
  store_slug?: string | null;
  name: string;
  ward_name?: string | null;
  /** Whether the restaurant takes orders now. */
  open_now: boolean;
  /** "MANUAL_OVERRIDE" if the restaurant itself has set it. */
  open_reason?: string;
  next_opening_at?: string | null;
  rating?: number | string | null;
  review_count: number;
  sponsored?: boolean;
  ad_campaign_id?: string | null;
  ad_placement_code?: string | null;
  ad_subject_type?: string | null;
  banner_url?: string | null;
  logo_url?: string | null;
  prep_minutes_estimate?: number | null;
  food_types?: FoodType[] | null;
  food_preview?: DishPreview[] | null;
}

export interface MenuDish {
  merchant_product_id: string;
  name: string;
  description?: string | null;
  price: string;
  photo_url?: string | null;
  sold_out: boolean;
  /** If false, the dish can't be ordered. */
  menu_price_valid: boolean;
  options: readonly MealOption[];
  ingredients?: readonly string[] | null;
  allergens?: readonly string[] | null;
  portion_note?: string | null;
}

export interface MenuSection {
  /** Null for dishes that belong to no section. */
  menu_section_id: string | null;
  name: string;
  items: MenuDish[];
}

/** One stretch of opening hours; a day may have several. */
export interface OpeningHoursRow {
  /** 0 is Sunday. */
  day_of_week: number | null;
  closed: boolean;
  /** Minutes after midnight, up to 1440. Null if the restaurant has not said. */
  opens_minute?: number | null;
  closes_minute?: number | null;
}

/** A restaurant with its menu. */
export interface RestaurantMenuRecord extends RestaurantRecord {
  description?: string | null;
  checked_at: string;
  opening_hours?: readonly OpeningHoursRow[] | null;
  sections: MenuSection[];
}

export interface RestaurantListReply {
  restaurants: RestaurantRecord[];
  food_types: FoodType[];
  /** The area that was searched. */
  search_area?: { name: string } | null;
  checked_at: string;
  /** True if there are more restaurants than these. */
  truncated?: boolean;
}
