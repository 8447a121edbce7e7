import { ActivityIndicator } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';

export function Spinner({ label = 'Loading', size }: { label?: string; size?: 'small' | 'large' }) {
  return <ActivityIndicator size={size} color={useTheme().primaryAction} accessibilityLabel={label} />;
}
