/** What the seller's page shows, one at a time. */
export type SellerHubSection = 'LISTINGS' | 'EARNINGS' | 'MONEY' | 'RETURNS' | 'NOTICES';
