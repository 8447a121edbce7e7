import { query } from '@marevo/ui/client';
import type { CatalogueChannel } from '../../records/CatalogueTree';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { getLive } from '../call';
import { shopPresentation } from './goodsPresentation';

/** The marketplace whose categories a channel shows if the user has chosen no other. */
export const defaultPresentation = (channel: CatalogueChannel): ConsumerVerticalKey =>
  channel === 'B2C' ? shopPresentation() : 'MARKET';

/** For marketplaces that check the answer by themselves. */
export const readTree = (channel: CatalogueChannel, presentation: ConsumerVerticalKey) =>
  getLive(`/catalogue/tree${query({ channel, presentation })}`);
