import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenContainer } from '../../layout/ScreenContainer';
import { useIsWide } from '../../surroundings/breakpoints';
import { useSafeInsets } from '../../surroundings/useSafeInsets';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { AuthWideContext } from './authWide';
import { BrandPanel } from './BrandPanel';

export interface AuthFrameProps {
  testID?: string;
  children?: ReactNode;
}

/** The frame of the account screens: one column, beside a brand panel where there is room. */
export function AuthScreen({ testID, children }: AuthFrameProps) {
  const { surface } = useTheme();
  const { top, bottom, left, right } = useSafeInsets();
  const wide = useIsWide();
  return (
    <AuthWideContext.Provider value={wide}>
      <View style={[styles.row, { backgroundColor: surface }]}>
        {wide && <BrandPanel />}
        <View
          style={[
            styles.content,
            { paddingTop: top, paddingBottom: bottom, paddingRight: right },
            !wide && { paddingLeft: left },
          ]}
        >
          <ScreenContainer testID={testID}>
            <View style={[styles.column, wide && styles.centred]}>{children}</View>
          </ScreenContainer>
        </View>
      </View>
    </AuthWideContext.Provider>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  content: { flex: 1, minWidth: 0 },
  column: { flexGrow: 1, width: '100%', maxWidth: 480, alignSelf: 'center', gap: TOKENS.space[4] },
  centred: { justifyContent: 'center' },
});
