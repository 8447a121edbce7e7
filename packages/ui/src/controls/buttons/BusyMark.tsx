import { ActivityIndicator } from 'react-native';

/** Turns within a control that is at work. The control itself tells screen readers. */
export function BusyMark({ color }: { color: string }) {
  return <ActivityIndicator aria-hidden size="small" color={color} />;
}
