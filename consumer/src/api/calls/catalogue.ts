import { query } from '@marevo/ui/client';
import type { CatalogueChannel } from '../../records/CatalogueTree';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { getLive } from '../call';
import { shopPresentation } from './goodsPresentation';

/** The marketplace whose categories a channel shows unless another one is chosen. */
export const defaultPresentation = (channel: CatalogueChannel): ConsumerVerticalKey =>
  channel === 'B2C' ? shopPresentation() : 'MARKET';

/** For marketplaces that check the answer themselves. */
export const readTree = (channel: CatalogueChannel, presentation: ConsumerVerticalKey) =>
  getLive(`/catalogue/tree${query({ channel, presentation })}`);
