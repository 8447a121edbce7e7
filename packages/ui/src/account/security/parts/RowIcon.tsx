import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../controls/icons/Icon';
import type { IconName } from '../../../controls/icons/iconNames';
import { useTheme } from '../../../theme/ThemeProvider';
import { tintBackground, tintForeground } from '../../../theme/tints';
import { TOKENS } from '../../../theme/tokens';

export function RowIcon({ name, muted = false }: { name: IconName; muted?: boolean }) {
  const theme = useTheme();
  const [backgroundColor, color] = muted
    ? [theme.neutralBg, theme.textMuted]
    : [tintBackground(theme.chrome, theme), tintForeground(theme.chrome, theme)];
  return (
    <View style={[styles.disc, { backgroundColor }]}>
      <Icon name={name} size={20} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { width: 44, height: 44, borderRadius: TOKENS.radius.pill, alignItems: 'center', justifyContent: 'center' },
});
