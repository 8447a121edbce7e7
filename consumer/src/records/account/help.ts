/** Answers to what people ask often. */
export interface HelpCenterContent {
  questions: HelpQuestion[];
  categories: HelpCategory[];
  /** Ids of questions. */
  popular: string[];
}

export interface HelpCategory {
  id: string;
  title: string;
  count: number;
  subcategories: string[];
}

export interface HelpQuestion {
  /** The category's id, "/" and the slug. */
  id: string;
  category_id: string;
  slug: string;
  subcategory: string | null;
  question: string;
  answer?: string | null;
  /** Whether the answer leads to the customer's orders. */
  needs_order?: boolean;
  actions: { screen: string }[];
  related: string[];
}
