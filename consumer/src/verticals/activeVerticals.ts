import {
  CONSUMER_VERTICAL_CONTRACT,
  type ConsumerCommerceDomain,
  type ConsumerCommercePath,
  type ConsumerVertical,
  type ConsumerVerticalKey,
} from './consumerVerticalContract';

export const ACTIVE_CONSUMER_VERTICALS = CONSUMER_VERTICAL_CONTRACT.filter(({ status }) => status === 'ACTIVE');

export const ACTIVE_CONSUMER_VERTICAL_KEYS = ACTIVE_CONSUMER_VERTICALS.map(({ key }) => key);

export const isActiveConsumerVerticalKey = (value: unknown): value is ConsumerVerticalKey =>
  ACTIVE_CONSUMER_VERTICAL_KEYS.some((key) => key === value);

const commerceOf = (key: string) => CONSUMER_VERTICAL_CONTRACT.find((vertical) => vertical.key === key)?.commerce ?? [];

export const consumerCommercePath = (key: string, domain: ConsumerCommerceDomain): ConsumerCommercePath | undefined =>
  commerceOf(key).find((path) => path.domain === domain);

export const isConsumerCommerceActive = (key: string, domain: ConsumerCommerceDomain): boolean =>
  isActiveConsumerVerticalKey(key) && consumerCommercePath(key, domain)?.status === 'ACTIVE';

/** What a vertical sells today, in words. */
export const activeConsumerIntent = ({ commerce }: ConsumerVertical): string =>
  commerce
    .filter(({ status }) => status === 'ACTIVE')
    .map(({ intent }) => intent)
    .join('; ');

/** Sells goods of businesses, now or later. */
export const isPlannedGoodsConsumerVerticalKey = (key: string): boolean =>
  consumerCommercePath(key, 'GOODS_ORDER') !== undefined;

export const isGoodsConsumerVerticalKey = (key: string): boolean =>
  isPlannedGoodsConsumerVerticalKey(key) &&
  commerceOf(key).some(({ goodsPresentation }) => goodsPresentation === 'SCOPED');

// Asked by the homes of the three marketplaces and before any link to them.
export const buildNavigationEnabled = (_params?: unknown): boolean => isActiveConsumerVerticalKey('BUILD');
export const healthNavigationEnabled = (_params?: unknown): boolean => isActiveConsumerVerticalKey('HEALTH');
export const farmNavigationEnabled = (_params?: unknown): boolean => isActiveConsumerVerticalKey('FARM');
