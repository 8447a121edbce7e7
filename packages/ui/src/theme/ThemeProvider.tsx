import { createContext, type ReactNode, useContext } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Theme } from './buildTheme';
import { StatusBarOn } from './StatusBarOn';
import { operationsTheme } from './themes';

export const ThemeContext = createContext<Theme | undefined>(undefined);

/** Whether the phone's letters are so large that an amount may not fit beside its currency. */
export const LargeLettersContext = createContext(false);

/** Letters of this many times the usual size, or more, count as large. Android tells its 1.3 as 1.2999999523. */
export const LARGE_LETTERS = Math.fround(1.3);

/** The theme of the nearest provider, or the neutral one without any. */
export function useTheme(): Theme {
  return useContext(ThemeContext) ?? operationsTheme;
}

export function ThemeProvider({ theme, children }: { theme: Theme; children?: ReactNode }) {
  const hasLargeLetters = useWindowDimensions().fontScale >= LARGE_LETTERS;
  const isInLarge = useContext(LargeLettersContext);
  return (
    <ThemeContext.Provider value={theme}>
      <View style={[styles.fill, { backgroundColor: theme.surface }]}>
        <StatusBarOn color={theme.surface} />
        <LargeLettersContext value={hasLargeLetters || isInLarge}>{children}</LargeLettersContext>
      </View>
    </ThemeContext.Provider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, minHeight: '100%' } });
