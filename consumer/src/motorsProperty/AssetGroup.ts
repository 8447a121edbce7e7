import type { IconName } from '@marevo/ui';

/** A tile by which people find vehicles or property. */
export interface AssetGroup {
  label: string;
  /** The kinds that it covers, joined by ",": the market's filter takes them so. */
  kinds: string;
  icon: IconName;
  photoId: string;
}
