/*
 * Puts together a merchant's page: name, banner and description from the profile, then the
 * products and the privacy settings. Profile and catalogue are read side by side, but if there is
 * no profile to show after a failure, the catalogue's reading is turned off and a notice takes the
 * place of the page. The number of products under the title comes from the catalogue, not from the
 * profile.
 */
import {
  AnswerAlert,
  Button,
  countOf,
  EmptyState,
  errorMessage,
  failureOf,
  LoadError,
  RemoteImage,
  Screen,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import { useOpenMerchantChat } from '../../chats/merchant/useOpenMerchantChat';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { backOr } from '../../navigation/params/shellBack';
import { isRouteOpen } from '../../session/isRouteOpen';
import { merchantProfileQuery } from '../../shared/merchantProfile';
import { MerchantPrivacyCard } from './MerchantPrivacyCard';
import { StoreCatalogue } from './StoreCatalogue';
import { useStoreCatalogue } from './useStoreCatalogue';

/** One merchant's shop: who they are and all that they sell. */
export function Store({ route, navigation }: ConsumerScreenProps<'Store'>) {
  const { merchantId } = route.params;
  const profile = useQuery(merchantProfileQuery(merchantId));
  // A failed refresh keeps the earlier profile, so `data` decides whether there is still something
  // to show.
  const isMissing = profile.isError && !profile.data;
  // Hooks have to run before the early return below, so a missing store is passed on as `enabled`
  // instead of skipping the call.
  const catalogue = useStoreCatalogue(merchantId, !isMissing);
  const { openChat, busy, error } = useOpenMerchantChat();
  const openBrowse = () => navigation.navigate('Browse');
  const back = { label: 'Back', onPress: () => backOr(navigation, openBrowse) };

  // Only a 404 means that the store is gone; after another failure the customer can load it again.
  if (isMissing) {
    return (
      <Screen back={back}>
        {profile.error instanceof ApiError && profile.error.status === 404 ? (
          <EmptyState
            icon="store"
            title="This store is not available."
            action={{ label: 'Browse the market', onPress: openBrowse }}
          />
        ) : (
          <LoadError {...failureOf(profile)} />
        )}
      </Screen>
    );
  }

  // While the profile is on its way `name` is empty: the title falls back to "Store" and the chat
  // label to "this merchant".
  const { business_name: name = '', banner_url, business_description } = profile.data ?? {};
  const { count } = catalogue;
  return (
    <Screen
      title={name || 'Store'}
      subtitle={count === undefined ? undefined : countOf(count, 'product')}
      back={back}
      actions={
        isRouteOpen('MerchantChat') && (
          <Button
            variant="secondary"
            icon="message"
            accessibilityLabel={`Chat with ${name || 'this merchant'}`}
            disabled={busy}
            onPress={() => void openChat({ merchantId, title: name })}
          >
            Chat
          </Button>
        )
      }
    >
      {error !== undefined && (
        <AnswerAlert tone="alert">{errorMessage(error, 'Could not open the chat with the merchant.')}</AnswerAlert>
      )}
      {banner_url && (
        <RemoteImage
          uri={banner_url}
          baseUrl={getApiBaseUrl()}
          accessibilityLabel={`${name} banner`}
          style={styles.banner}
        />
      )}
      {business_description ? <ThemedText>{business_description}</ThemedText> : null}
      <StoreCatalogue catalogue={catalogue} />
      <MerchantPrivacyCard merchantId={merchantId} />
    </Screen>
  );
}

/**
 * The banner is a quarter as high as it is wide, up to a width of 880, where it reaches the limit
 * of 220.
 */
const styles = StyleSheet.create({
  banner: { width: '100%', aspectRatio: 4, maxHeight: 220, borderRadius: TOKENS.radius.lg },
});
