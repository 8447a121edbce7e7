/** A seller of the marketplace. */
export interface Shop {
  id: string;
  name: string;
  wardId: string;
  description: string;
  /** The category whose picture stands for it. */
  logo?: string;
}
