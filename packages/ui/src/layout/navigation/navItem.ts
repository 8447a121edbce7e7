import type { AccessibilityRole } from 'react-native';
import type { IconName } from '../../controls/icons/iconNames';

/** One destination of a navigation bar or list. */
export interface NavItem {
  key: string;
  label: string;
  icon: IconName;
  /** Unread or pending things; shown as a badge unless it is 0. */
  count?: number;
  /** The destination that is shown now. */
  active?: boolean;
  onPress: () => void;
  testID?: string;
}

/** Whether navigation is drawn on the page surface or in the theme's chrome colour. */
export type NavTone = 'surface' | 'chrome';

export interface NavListProps {
  items: readonly NavItem[];
  tone?: NavTone;
  /** "tab" also makes the list a tab list. */
  itemRole?: AccessibilityRole;
}
