/** A seller of the marketplace. */
export interface Shop {
  id: string;
  name: string;
  wardId: string;
  description: string;
}
