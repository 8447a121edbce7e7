import { StyleSheet, View } from 'react-native';
import { Logo } from '../../brand/Logo';
import { useTheme } from '../../theme/ThemeProvider';
import { useAuthWide } from './authWide';

/** The logo above a heading, unless the brand panel shows it. */
export function AuthLogo() {
  const { surface, text } = useTheme();
  if (useAuthWide()) return null;
  return (
    <View style={styles.centred}>
      <Logo size="lg" background={surface} color={text} />
    </View>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center' } });
