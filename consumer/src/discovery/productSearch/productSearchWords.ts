/*
 * Gives a product search its title and sample goods: BUILD and MOTORS have entries of their own,
 * and any other marketplace falls back to the shop's words.
 */
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';

const SHOP_EXAMPLES = 'Rice, soap, cooking oil…';

const WORDS: Partial<Record<ConsumerVerticalKey, { title: string; examples: string }>> = {
  BUILD: { title: 'Marevo Build', examples: 'Cement, iron sheets…' },
  MOTORS: { title: 'Marevo Motors — Spare parts', examples: SHOP_EXAMPLES },
};

/** How the search of a marketplace names itself. */
export const productSearchWords = (presentation: ConsumerVerticalKey) =>
  WORDS[presentation] ?? { title: 'Marevo Shop', examples: SHOP_EXAMPLES };
