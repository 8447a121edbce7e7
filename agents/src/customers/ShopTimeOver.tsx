import { InlineAlert } from '@marevo/ui';

/** Stands where the agent had opened the shop. */
export const ShopTimeOver = () => (
  <InlineAlert>The shop closed at its time limit. Open it again to continue.</InlineAlert>
);
