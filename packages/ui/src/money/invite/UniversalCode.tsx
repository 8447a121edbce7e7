import { share } from '@marevo/device';
import { StyleSheet, View } from 'react-native';
import { BRAND_NAMES } from '../../brand/brandNames';
import { Button } from '../../controls/buttons/Button';
import { Icon } from '../../controls/icons/Icon';
import type { IconName } from '../../controls/icons/iconNames';
import { FittingText } from '../../controls/text/FittingText';
import { ThemedText } from '../../controls/text/ThemedText';
import { formatNumber } from '../../format/formatUgx';
import { Grid } from '../../layout/Grid';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { type BdpDashboard, isPaused, type UniversalInvite } from './BdpDashboard';

const BDP_CHANNEL_TILES: { channel: string; label: string; icon: IconName }[] = [
  { channel: 'CUSTOMER', label: 'Customers', icon: 'users' },
  { channel: 'MERCHANT', label: 'Merchants', icon: 'store' },
  { channel: 'DELIVERY_PARTNER', label: 'Delivery partners', icon: 'bike' },
  { channel: 'PUDO_PARTNER', label: BRAND_NAMES.pickupPartners, icon: 'package' },
];

interface UniversalCodeProps {
  invite: UniversalInvite;
  dashboard: BdpDashboard;
  /** Says that the share sheet failed; an empty text takes that back. */
  onError: (text: string) => void;
  testID: string;
}

/** The one code for everybody whom the partner invites. */
export function UniversalCode({ invite: { code, link }, dashboard, onError, testID }: UniversalCodeProps) {
  const { border, text } = useTheme();
  const { countsByChannel } = dashboard;

  const shareLink = () => {
    onError('');
    share
      .text({ message: `Join Marevo with my code ${code}: ${link}` })
      .catch(() => onError('Could not share. Try again.'));
  };

  return (
    <>
      <View>
        <ThemedText variant="subheading" style={styles.bold}>
          My invitation code
        </ThemedText>
        <FittingText variant="metric" selectable style={styles.code} testID={`${testID}-universal-code`}>
          {code}
        </FittingText>
        <ThemedText variant="bodySmall" tone="muted" selectable>
          {link}
        </ThemedText>
      </View>
      <Button
        size="lg"
        block
        icon="send"
        disabled={isPaused(dashboard)}
        onPress={shareLink}
        testID={`${testID}-share-link`}
      >
        Share my link
      </Button>
      <Grid minColumnWidth={120} maxColumns={2} gap={2}>
        {BDP_CHANNEL_TILES.map(({ channel, label, icon }) => (
          <View key={channel} accessible style={[styles.tile, { borderColor: border }]}>
            <View style={styles.head}>
              <Icon name={icon} size={20} color={text} />
              {countsByChannel && (
                <ThemedText variant="numeric" style={styles.bold}>
                  {formatNumber(countsByChannel[channel] ?? 0)}
                </ThemedText>
              )}
            </View>
            <ThemedText variant="bodySmall">{label}</ThemedText>
          </View>
        ))}
      </Grid>
      <ThemedText variant="bodySmall" tone="muted">
        One code for everyone. Earn when eligible people you invite use Marevo.
      </ThemedText>
    </>
  );
}

const styles = StyleSheet.create({
  bold: { fontWeight: '700' },
  code: { letterSpacing: 3 },
  tile: { flexGrow: 1, gap: TOKENS.space[1], padding: TOKENS.space[3], borderWidth: 1, borderRadius: TOKENS.radius.md },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
