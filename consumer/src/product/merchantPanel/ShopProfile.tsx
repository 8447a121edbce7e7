/*
 * Draws a shop's banner, logo, name, caption, description and return policy from a profile that
 * the caller has already read. Whatever the shop hasn't given is left out, without a gap.
 */
import { RemoteImage, Row, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import type { MerchantProfile } from '../../records/goods/shops';

/** A shop in a few lines, below one of its offers. */
export function ShopProfile({ profile }: { profile: MerchantProfile }) {
  const { banner_url, logo_url, business_name, business_description, return_policy } = profile;
  // Shared by banner and logo. The base address is for pictures given as a path, and screen
  // readers skip both, as the name stands beside them as text.
  const picture = { baseUrl: getApiBaseUrl(), 'aria-hidden': true };
  const caption = shopCaption(profile);
  return (
    <Stack gap={2}>
      {banner_url && <RemoteImage {...picture} uri={banner_url} style={styles.banner} />}
      <Row gap={2}>
        {logo_url && <RemoteImage {...picture} uri={logo_url} style={styles.logo} />}
        <ThemedText variant="subheading" accessibilityRole="text" style={styles.name}>
          {business_name}
        </ThemedText>
      </Row>
      {caption !== '' && (
        <ThemedText variant="caption" tone="muted">
          {caption}
        </ThemedText>
      )}
      {business_description ? <ThemedText variant="bodySmall">{business_description}</ThemedText> : null}
      {return_policy ? <ThemedText variant="bodySmall">{`Returns: ${return_policy}`}</ThemedText> : null}
    </Stack>
  );
}

/** Where the shop is and how it is rated, such as "Wandegeya · ★ 4.5 (12)". */
function shopCaption({ ward_name, rating, review_count }: MerchantProfile): string {
  // Only a missing rating leaves out the stars; a rating of 0 is still shown. A rating of 4.5
  // without a count reads "★ 4.5 (0)".
  const stars = rating == null ? '' : `★ ${rating} (${review_count ?? 0})`;
  // Empty parts go before joining, so a shop without a rating reads "Wandegeya", with no dot after
  // it.
  return [ward_name, stars].filter(Boolean).join(' · ');
}

const styles = StyleSheet.create({
  banner: { width: '100%', height: 90, borderRadius: TOKENS.radius.md },
  logo: { width: 40, height: 40, borderRadius: 20 },
  name: { flexShrink: 1 },
});
