/** What people look for among the categories of goods, such as "plot" or "boda", and where it is. */
export const OTHER_MARKETS = 'Vehicles: Marevo Motors. Land and buildings: Marevo Property.';
