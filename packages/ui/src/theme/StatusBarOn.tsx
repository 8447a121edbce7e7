import { StatusBar } from 'react-native';
import { pickAccessibleTextColor } from './colorMath';
import { INK, WHITE } from './palette';

/**
 * Keeps clock, battery and signal readable on the colour that is drawn under them. The one that was mounted last counts,
 * so a page frame needs it only where its top differs from the theme's surface. Transparency is left out of account.
 */
export function StatusBarOn({ color }: { color: string }) {
  const ink = pickAccessibleTextColor(color.slice(0, '#rrggbb'.length), [INK, WHITE]);
  return <StatusBar barStyle={ink === INK ? 'dark-content' : 'light-content'} />;
}
