/*
 * Draws a frame titled with the business's name and puts the wholesale pages in it once a session
 * has opened. The session hook yields nothing, an error or an opening: an error goes to the frame
 * as its problem, and only an opening mounts the auth provider and the navigator. The opening is
 * also the key, so a new one builds that subtree afresh and no screen state carries over. With an
 * orderId the navigator starts on that order, otherwise without a preset state.
 */
import { type AssistedCommerceProps, FrameWidthContext, merchantsTheme } from '@marevo/ui';
import { AssistedFrame, assistedQueries } from '@marevo/ui/AssistedFrame';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getBaseUrl } from './api/clientSession';
import { AssistedWholesaleAuthProvider } from './session/AssistedWholesaleAuthProvider';
import { useAssistedWholesale } from './session/useAssistedWholesale';
import { WholesaleNavigator } from './shell/WholesaleNavigator';

/** As wide as the agent's own pages. */
const COLUMN_WIDTH = 680;

/** The wholesale side, where an agent buys stock for a business under the agent's own rights until the time is up. */
export function WholesaleCommerce({ name, orderId, ...session }: AssistedCommerceProps) {
  // The function itself is passed, so React calls it once on mount, and the hook and the frame
  // share one result across renders.
  const [queries] = useState(assistedQueries);
  const start = useAssistedWholesale(session, queries);
  const { context, onExit } = session;
  return (
    <AssistedFrame
      theme={merchantsTheme}
      title={`Buying stock for ${name}`}
      onExit={onExit}
      queries={queries}
      lookup={catalogueThumbnail}
      baseUrl={getBaseUrl}
      problem={start && 'error' in start ? start.error : undefined}
      isEnding={start && 'opening' in start && start.isEnding}
    >
      {start && 'opening' in start && (
        <AssistedWholesaleAuthProvider
          key={start.opening}
          scope={context.id}
          expiresAt={context.expires_at}
          onExit={onExit}
        >
          <FrameWidthContext value={COLUMN_WIDTH}>
            <View style={styles.column}>
              <WholesaleNavigator initialState={orderId ? atOrder(orderId) : undefined} />
            </View>
          </FrameWidthContext>
        </AssistedWholesaleAuthProvider>
      )}
    </AssistedFrame>
  );
}

/** Opens an order. Back leads to the other orders. */
const atOrder = (id: string) => ({
  routes: [
    { name: 'Wholesale', params: { buyTab: 'orders' } },
    { name: 'PurchaseOrder', params: { id, side: 'BUYER' } },
  ],
});

/**
 * Below 680 the column takes the full width; above that it stops growing and is centred.
 */
const styles = StyleSheet.create({
  column: { flex: 1, minHeight: 0, width: '100%', maxWidth: COLUMN_WIDTH, alignSelf: 'center' },
});
