/** What people look for among the categories of goods, such as "plot" or "boda", and where it is. */
export const OTHER_MARKETS = 'Vehicles: Marevo Motors. Land and buildings: Marevo Property.';

/** The same among those of the shops, where people also look for "medicine", "cement" and "seeds". */
export const OTHER_MARKETS_THAN_SHOP = 'Also look in Marevo Health, Build, Farm, Motors and Property.';
