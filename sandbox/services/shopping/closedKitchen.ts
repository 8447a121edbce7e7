import type { Sale } from './marketplace';

/** Why nobody cooks this dish now; nothing if somebody does, and for all other goods. */
export const closedKitchen = ({ shop, meal }: Sale): string | null =>
  meal && !meal.isCooking ? `${shop.name} takes no orders now.` : null;
