import type { IconName } from '../icons/iconNames';

export interface TabItem {
  /** Unique among the tabs. */
  key: string;
  label: string;
  icon?: IconName;
  count?: number;
  testID?: string;
}

export type TabsVariant = 'underline' | 'pill';
