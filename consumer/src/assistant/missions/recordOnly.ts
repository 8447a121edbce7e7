import type { ShopAssistantBlockContext } from '../blocks/BlockContext';

const nothing = () => undefined;

/** For a part of an answer that only shows what was found: nothing in it acts. */
export const RECORD_ONLY: ShopAssistantBlockContext = {
  sendAction: nothing,
  sendText: nothing,
  saveProduct: nothing,
  requestCancel: nothing,
  busy: true,
  isLive: false,
  openCart: nothing,
  openCheckout: nothing,
  openOrder: nothing,
  openMission: nothing,
  openProduct: nothing,
  openBrowse: nothing,
};
