import { StyleSheet, View } from 'react-native';
import { BRAND_NAMES } from '../../brand/brandNames';
import { Logo } from '../../brand/Logo';
import { Text } from '../../controls/text/Text';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { accountKitConfig } from '../accountKitConfig';
import { appDisplayName } from '../appDisplayName';

/** Stands beside the account screens on wide windows. */
export function BrandPanel() {
  const { chrome, chromeText } = useTheme();
  const title = panelTitle();
  return (
    <View testID="auth-brand-panel" style={[styles.panel, { backgroundColor: chrome }]}>
      <Logo size="lg" background={chrome} color={chromeText} />
      {title && <Text style={[styles.title, { color: chromeText }]}>{title}</Text>}
    </View>
  );
}

/** Undefined in the customers' app, whose name the logo shows already, and without a configuration. */
function panelTitle(): string | undefined {
  try {
    const { app } = accountKitConfig();
    if (app === 'CUSTOMER') return undefined;
    return app === 'PARTNER_ORG_USER' ? BRAND_NAMES.pickupPartnersApp : appDisplayName(app);
  } catch {
    return undefined;
  }
}

const styles = StyleSheet.create({
  panel: {
    flex: 1,
    maxWidth: 560,
    alignItems: 'center',
    justifyContent: 'center',
    gap: TOKENS.space[6],
    padding: TOKENS.space[6],
  },
  title: { fontSize: 32, lineHeight: 40, fontWeight: '700', textAlign: 'center' },
});
