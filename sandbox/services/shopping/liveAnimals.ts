import type { Product } from '../../records/product';
import { Refusal } from '../../server/Refusal';
import type { Sale } from './marketplace';

const KINDS = ['cattle', 'goats', 'pigs', 'chickens', 'chicks', 'fingerlings'];
const CATEGORIES = KINDS.map((kind) => `farm-produce--${kind}`);

/** Customers can look at them, and no more. Farms buy them wholesale. */
export const isLiveAnimal = ({ categoryId }: Pick<Product, 'categoryId'>): boolean => CATEGORIES.includes(categoryId);

export const ANIMALS_LATER = 'Live animals can’t be ordered yet';

export function refuseLiveAnimals(product: Product): void {
  if (isLiveAnimal(product)) throw new Refusal(409, `${ANIMALS_LATER}.`);
}

/** Only these goods are offered to customers. */
export const canBeOrdered = ({ product, offer }: Sale): boolean => offer.stock > 0 && !isLiveAnimal(product);
