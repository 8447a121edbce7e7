import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { ErrorBoundary } from '../states/ErrorBoundary';
import { useBreakpoint, type WidthClass } from '../surroundings/breakpoints';
import { PageScroll } from '../surroundings/PageScroll';
import { useTheme } from '../theme/ThemeProvider';
import { TOKENS } from '../theme/tokens';
import { KeyboardFrame } from './KeyboardFrame';

interface ScreenContainerProps {
  /** "fixed" is for screens that scroll inside their own views. */
  mode?: 'scroll' | 'fixed';
  padded?: boolean;
  /** Room below the content, such as for a floating button. */
  bottomInset?: number;
  /** Stays when the screen below it fails. */
  header?: ReactNode;
  /** Where the user can go when the screen failed. */
  onHome?: () => void;
  children?: ReactNode;
  testID?: string;
}

/** Holds one screen: pads it by the width of the window, keeps it clear of the keyboard and catches its failures. */
export function ScreenContainer({
  mode = 'scroll',
  padded = true,
  bottomInset = 0,
  header,
  onHome,
  children,
  testID,
}: ScreenContainerProps) {
  const { surface } = useTheme();
  const widthClass = useBreakpoint();
  const padding = padded ? screenPadding(widthClass) : 0;
  const fill = [styles.fill, { backgroundColor: surface }];
  const content = (
    <>
      {header}
      <ErrorBoundary onHome={onHome}>{children}</ErrorBoundary>
    </>
  );
  return (
    <KeyboardFrame>
      {mode === 'fixed' ? (
        <View testID={testID} style={[fill, { padding, paddingBottom: padding + bottomInset }]}>
          {content}
        </View>
      ) : (
        <PageScroll
          covered={bottomInset}
          testID={testID}
          keyboardDismissMode={DISMISS_MODE}
          style={fill}
          contentContainerStyle={[styles.grow, { padding, paddingBottom: padding + TOKENS.space[5] + bottomInset }]}
        >
          {content}
        </PageScroll>
      )}
    </KeyboardFrame>
  );
}

function screenPadding(widthClass: WidthClass): number {
  if (widthClass === 'compact') return TOKENS.space[4];
  return widthClass === 'medium' ? TOKENS.space[5] : TOKENS.space[6];
}

// A browser scrolls a field into view when it gets the focus, and "on-drag" there takes the focus away on any scroll.
const DISMISS_MODE = Platform.OS === 'web' ? 'none' : 'on-drag';

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  grow: { flexGrow: 1 },
});
