/** The category above all spare parts for vehicles. Buyers look for these by part number and vehicle. */
export const PARTS_ROOT = 'automotive-motorcycle';
