import {
  type AssistedCommerceProps,
  Button,
  customerTheme,
  ErrorBoundary,
  InlineAlert,
  PALETTE,
  ThemedText,
  ThemeProvider,
  usePhoneBack,
  useSafeInsets,
} from '@marevo/ui';
import { CategoryPicturesProvider } from '@marevo/ui/catalogue';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { getApiBaseUrl } from './api/baseUrl';
import { ConsumerNavigation } from './navigation/ConsumerNavigation';
import { AreaSheet } from './session/AreaSheet';
import { AssistedAuthProvider } from './session/AssistedAuthProvider';
import { useAssistedSession } from './session/useAssistedSession';

const newQueries = () =>
  new QueryClient({
    defaultOptions: {
      queries: { retry: false, gcTime: 0, refetchOnWindowFocus: false, networkMode: 'always' },
      mutations: { retry: false, networkMode: 'always' },
    },
  });

/** The customer's shop, in which an agent shops for them under the agent's own rights until the time is up. */
export function ConsumerCommerce({ name, ...session }: AssistedCommerceProps) {
  const [queries] = useState(newQueries);
  const { start, areaPrompt } = useAssistedSession(session, queries);
  const insets = useSafeInsets();
  // The header stands clear of the status bar; what is below it need not.
  const belowHeader = useMemo(() => ({ ...insets, top: 0 }), [insets]);
  const { context, onExit } = session;
  // Asked last: first the phone's way back closes what stands above the first screen.
  usePhoneBack(() => {
    onExit();
    return true;
  });
  return (
    <ThemeProvider theme={customerTheme}>
      <Header name={name} onExit={onExit} />
      {typeof start === 'object' && (
        <InlineAlert tone="alert" style={styles.notice}>
          {start.error}
        </InlineAlert>
      )}
      {start === 'ending' && (
        <InlineAlert style={styles.notice}>
          The time is over. The shop closes when the last answer has arrived.
        </InlineAlert>
      )}
      {(start === 'open' || start === 'ending') && (
        <ErrorBoundary>
          <QueryClientProvider client={queries}>
            <CategoryPicturesProvider lookup={catalogueThumbnail} baseUrl={getApiBaseUrl}>
              <AssistedAuthProvider customerId={context.customer_id} expiresAt={context.expires_at} onExit={onExit}>
                <SafeAreaInsetsContext value={belowHeader}>
                  <ConsumerNavigation />
                </SafeAreaInsetsContext>
                {areaPrompt && (
                  <View style={[styles.area, { paddingBottom: insets.bottom + AREA_PADDING }]}>
                    <AreaSheet onDone={areaPrompt.onDone} />
                  </View>
                )}
              </AssistedAuthProvider>
            </CategoryPicturesProvider>
          </QueryClientProvider>
        </ErrorBoundary>
      )}
    </ThemeProvider>
  );
}

function Header({ name, onExit }: { name: string; onExit: () => void }) {
  const { top } = useSafeInsets();
  return (
    <View style={[styles.header, { paddingTop: top + HEADER_PADDING }]}>
      <ThemedText variant="subheading" accessibilityRole="header" numberOfLines={2}>
        Shopping for {name}
      </ThemedText>
      <Button variant="secondary" size="sm" icon="chevron-left" onPress={onExit}>
        Back to Agent
      </Button>
    </View>
  );
}

const HEADER_PADDING = 8;
const AREA_PADDING = 12;

const styles = StyleSheet.create({
  header: { padding: HEADER_PADDING, gap: 6 },
  notice: { marginHorizontal: HEADER_PADDING, marginBottom: HEADER_PADDING },
  area: { position: 'absolute', left: 0, right: 0, bottom: 0, padding: AREA_PADDING, backgroundColor: PALETTE.paper },
});
