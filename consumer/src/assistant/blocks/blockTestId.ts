import type { ShopAssistantBlock } from '../../records/assistant/ShopAssistantMessage';

/** Such as "block-food-results". */
export const blockTestId = ({ type }: ShopAssistantBlock): string => `block-${type.replaceAll('_', '-')}`;
