import type { Dispatch } from 'react';
import type { BrowserAction, BrowserState, GoodsKind } from './browserState';
import type { SectorGoods } from './useSectorGoods';

/** What each part of the browser gets. */
export interface BrowserPart {
  state: BrowserState;
  dispatch: Dispatch<BrowserAction>;
  goods: SectorGoods;
  kind: GoodsKind;
}
