import { stateOf } from '../server/World';

/** What a customer keeps for later. */
interface SavedThings {
  items: { saved_item_id: string; product_id: string; quantity: number }[];
  /** Vehicles and property, by id. */
  assets: Set<string>;
  /** Second-hand things to buy, by id, with the price that their buyer saw. */
  basket: Map<string, number>;
}

const savedIn = stateOf(() => new Map<string, SavedThings>());

export function savedThingsOf(world: Parameters<typeof savedIn>[0], customerId: string): SavedThings {
  const all = savedIn(world);
  const saved = all.get(customerId) ?? { items: [], assets: new Set(), basket: new Map() };
  all.set(customerId, saved);
  return saved;
}
