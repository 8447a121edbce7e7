import type { CartItem } from '../../api/calls/cart';

/** What was chosen for a line, such as "Size: Large · Extra: Egg". */
export const choicesLine = ({ customization }: Pick<CartItem, 'customization'>): string =>
  (customization ?? []).map(({ label, value }) => `${label}: ${value}`).join(' · ');
