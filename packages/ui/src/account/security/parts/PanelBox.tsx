import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { IntoView } from '../../../layout/IntoView';
import { Stack } from '../../../layout/Stack';
import { useTheme } from '../../../theme/ThemeProvider';
import { TOKENS } from '../../../theme/tokens';

/** Holds what a row has opened. */
export function PanelBox({ children, testID }: { children: ReactNode; testID?: string }) {
  return (
    <IntoView>
      <Stack gap={3} testID={testID} style={[styles.box, { backgroundColor: useTheme().neutralBg }]}>
        {children}
      </Stack>
    </IntoView>
  );
}

const styles = StyleSheet.create({ box: { padding: TOKENS.space[4], borderRadius: TOKENS.radius.md } });
