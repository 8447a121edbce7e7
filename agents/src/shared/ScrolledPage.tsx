import { KeyboardFrame, TOKENS } from '@marevo/ui';
import { createContext, type ReactNode, useCallback, useContext, useLayoutEffect, useRef } from 'react';
import { ScrollView, StyleSheet, type ViewStyle } from 'react-native';

const ToTop = createContext<() => void>(() => undefined);

/** The frame of a screen that scrolls. */
export function ScrolledPage({ style, children }: { style?: ViewStyle; children: ReactNode }) {
  const scroller = useRef<ScrollView>(null);
  const toTop = useCallback(() => scroller.current?.scrollTo({ y: 0, animated: false }), []);
  return (
    <KeyboardFrame>
      <ScrollView ref={scroller} keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.page, style]}>
        <ToTop.Provider value={toTop}>{children}</ToTop.Provider>
      </ScrollView>
    </KeyboardFrame>
  );
}

/** For a part that takes the place of another on the same screen: it starts at its top, not where that one was left. */
export function useStartAtTop(): void {
  const toTop = useContext(ToTop);
  useLayoutEffect(toTop, [toTop]);
}

const styles = StyleSheet.create({
  page: {
    width: '100%',
    maxWidth: 680,
    alignSelf: 'center',
    padding: TOKENS.space[4],
    paddingBottom: TOKENS.space[5],
    gap: TOKENS.space[4],
  },
});
