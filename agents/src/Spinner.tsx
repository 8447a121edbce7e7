/*
 * An activity indicator in the theme's primary colour, labelled 'Loading' for screen readers
 * unless the caller says otherwise.
 */
import { useTheme } from '@marevo/ui';
import { ActivityIndicator } from 'react-native';

export function Spinner({ label = 'Loading', size }: { label?: string; size?: 'small' | 'large' }) {
  return <ActivityIndicator size={size} color={useTheme().primaryAction} accessibilityLabel={label} />;
}
