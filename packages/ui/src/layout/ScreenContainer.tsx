import { type ReactNode, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { ErrorBoundary } from '../states/ErrorBoundary';
import { useBreakpoint, type WidthClass } from '../surroundings/breakpoints';
import { makeScrollWatch, ScrollWatchContext } from '../surroundings/ScrollWatchContext';
import { useTheme } from '../theme/ThemeProvider';
import { TOKENS } from '../theme/tokens';
import { PagePlaceContext, usePagePlace } from './Covered';
import { IntoViewContext, useIntoView } from './IntoView';
import { KeyboardFrame } from './KeyboardFrame';
import { scrollFollower } from './scrollFollower';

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
  const [{ watch, scrolled }] = useState(makeScrollWatch);
  const { scroller, show } = useIntoView(bottomInset);
  const { place, follow } = usePagePlace(scroller);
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
        <ScrollView
          ref={scroller}
          testID={testID}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={DISMISS_MODE}
          {...scrollFollower(({ nativeEvent }) => {
            follow(nativeEvent.contentOffset.y);
            scrolled();
          })}
          scrollEventThrottle={SCROLL_MS}
          style={fill}
          contentContainerStyle={[styles.grow, { padding, paddingBottom: padding + TOKENS.space[5] + bottomInset }]}
        >
          <ScrollWatchContext value={watch}>
            <IntoViewContext value={show}>
              <PagePlaceContext value={place}>{content}</PagePlaceContext>
            </IntoViewContext>
          </ScrollWatchContext>
        </ScrollView>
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

// Often enough for a list that draws what comes near the screen.
const SCROLL_MS = 64;

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  grow: { flexGrow: 1 },
});
