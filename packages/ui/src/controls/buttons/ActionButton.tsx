import type { StyleProp, ViewStyle } from 'react-native';
import type { IconName } from '../icons/iconNames';
import { Button } from './Button';

/** What a notice or an empty place offers to do about it. */
export interface Action {
  label: string;
  /** Tells it from others of the same name, for screen readers. */
  about?: string;
  onPress: () => void;
  loading?: boolean;
  icon?: IconName;
  testID?: string;
}

export const ActionButton = ({ action, style }: { action: Action; style?: StyleProp<ViewStyle> }) => {
  const { label, ...rest } = action;
  return (
    <Button size="sm" variant="secondary" style={style} {...rest}>
      {label}
    </Button>
  );
};
