/*
 * Shows the logo in its sizes, colours and variants. In the header sample it stands on the theme's
 * chrome colour with its default colour; elsewhere it gets the theme's text colour to be readable
 * on the page. Both come from useTheme, so the samples follow the active theme.
 */
import { Logo, useTheme } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { Sample } from '../../frame/Sample';

export function Page() {
  const { chrome, text } = useTheme();
  return (
    <>
      <Sample name="In a header: small, medium, large">
        <View style={[styles.chrome, { backgroundColor: chrome }]}>
          <Logo size="sm" />
          <Logo />
          <Logo size="lg" />
        </View>
      </Sample>
      <Sample name="On the page">
        <Logo size="lg" color={text} />
      </Sample>
      <Sample name="Without tagline">
        <Logo color={text} showTagline={false} />
      </Sample>
      <Sample name="With a product">
        <Logo color={text} product="Agents" />
        <Logo color={text} size="lg" product="A product with a long name that wraps" />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({ chrome: { padding: 16, gap: 16 } });
