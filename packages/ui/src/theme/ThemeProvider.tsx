import { createContext, type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Theme } from './buildTheme';
import { StatusBarOn } from './StatusBarOn';
import { operationsTheme } from './themes';

export const ThemeContext = createContext<Theme | undefined>(undefined);

/** The theme of the nearest provider, or the neutral one without any. */
export function useTheme(): Theme {
  return useContext(ThemeContext) ?? operationsTheme;
}

export function ThemeProvider({ theme, children }: { theme: Theme; children?: ReactNode }) {
  return (
    <ThemeContext.Provider value={theme}>
      <View style={[styles.fill, { backgroundColor: theme.surface }]}>
        <StatusBarOn color={theme.surface} />
        {children}
      </View>
    </ThemeContext.Provider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, minHeight: '100%' } });
