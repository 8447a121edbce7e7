import type { CartItem } from '../../api/calls/cart';
import { withVariant } from '../../texts/withVariant';
import { choicesLine } from './choicesLine';

type Line = Pick<CartItem, 'productName' | 'variantOptions' | 'customization' | 'conditionLabel'>;

/** What was chosen of a product: its size or colour, its options, and its condition unless it is new. */
export const lineVariant = ({ variantOptions, conditionLabel, ...line }: Omit<Line, 'productName'>): string =>
  [...Object.values(variantOptions ?? {}), choicesLine(line), conditionLabel !== 'New' && conditionLabel]
    .filter(Boolean)
    .join(' · ');

/** As in "School shoes (34)": tells a line of the cart from other sizes of the same product. */
export const lineName = (line: Line): string => withVariant(line.productName, lineVariant(line));
