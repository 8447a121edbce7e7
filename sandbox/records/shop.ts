/** A seller of the marketplace. */
export interface Shop {
  id: string;
  name: string;
  /** None for a restaurant. */
  street?: string;
  wardId: string;
  description: string;
  /** The category whose picture is shown as the shop's logo. */
  logo?: string;
}
