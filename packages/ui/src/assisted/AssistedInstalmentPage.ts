/** Something that the customer pays for bit by bit. Amounts are decimal texts such as "150000.50". */
export interface AssistedInstalmentPurchase {
  id: string;
  status: string;
  total: string;
  paid: string;
  remaining: string;
  deadline?: string | null;
}

export interface AssistedInstalmentPage {
  purchases: AssistedInstalmentPurchase[];
  /** Leads to the page after this one. */
  next?: string | null;
}
