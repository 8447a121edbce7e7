import { isAssistedCommerce } from '../../api/clientSession';

/** Agents can't write to the seller of a part. `text` tells customers to do so. */
export const askPartSeller = (text: string): string =>
  isAssistedCommerce() ? 'Before buying, the customer can ask the seller in their own Marevo app.' : text;

export const partCheckNotice = (): string =>
  `Check the part number or size. ${askPartSeller('Ask the seller if you are not sure.')}`;

export const PART_RECEIVE_NOTICE = 'Check that you received the right part before giving out your 4 numbers.';
