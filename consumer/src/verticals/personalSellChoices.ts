import type { ScreenTarget } from '../navigation/openScreen';
import type { ConsumerVerticalKey } from './consumerVerticalContract';

type SellChoice = ScreenTarget & { key: ConsumerVerticalKey; name: string; description: string };

/** The answers to "What do you want to sell?". */
export const PERSONAL_SELL_CHOICES: readonly SellChoice[] = [
  { key: 'MARKET', name: 'Second Hand', description: 'Sell an item', route: 'Sell' },
  {
    key: 'MOTORS',
    name: 'Motors',
    description: 'Sell a vehicle',
    route: 'AssetSell',
    params: { vertical: 'MOTORS' },
  },
  {
    key: 'PROPERTY',
    name: 'Property',
    description: 'Sell land or a house',
    route: 'AssetSell',
    params: { vertical: 'PROPERTY' },
  },
];
