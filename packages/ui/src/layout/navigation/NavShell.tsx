import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeInsets } from '../../surroundings/useSafeInsets';
import { StatusBarOn } from '../../theme/StatusBarOn';
import { useTheme } from '../../theme/ThemeProvider';
import { BottomNav } from './BottomNav';
import type { NavListProps } from './navItem';

interface NavShellProps extends NavListProps {
  showNav?: boolean;
  header?: ReactNode;
  /** Colour behind the status bar, when the header is not in the chrome colour. */
  headerColor?: string;
  children?: ReactNode;
  /** Wide layouts only: without effect on a phone, like the two below. */
  maxContentWidth?: number;
  railHeader?: ReactNode;
  railFooter?: ReactNode;
}

/** The frame of a screen with app-level navigation: header, content, navigation bar. */
export function NavShell({
  items,
  tone = 'chrome',
  itemRole = 'tab',
  showNav = true,
  header,
  headerColor,
  children,
}: NavShellProps) {
  const { surface, chrome } = useTheme();
  const { top } = useSafeInsets();
  return (
    <View style={styles.shell}>
      <View style={[styles.body, { backgroundColor: surface }]}>
        {top > 0 && <StatusBarOn color={headerColor ?? chrome} />}
        <View style={top > 0 && { paddingTop: top, backgroundColor: headerColor ?? chrome }}>{header}</View>
        <View style={styles.body}>{children}</View>
      </View>
      {showNav && <BottomNav items={items} tone={tone} itemRole={itemRole} />}
    </View>
  );
}

const styles = StyleSheet.create({
  shell: { flex: 1 },
  body: { flex: 1, minHeight: 0 },
});
