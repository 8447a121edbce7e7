/** Tells where to find what people look for in vain among the categories of goods, such as "plot" or "boda". */
export const OTHER_MARKETS = 'Vehicles: Marevo Motors. Land and buildings: Marevo Property.';

/** Stands among the categories of the shops, where people also look for "medicine", "cement" and "seeds". */
export const OTHER_MARKETS_THAN_SHOP = 'Also look in Marevo Health, Build, Farm, Motors and Property.';
