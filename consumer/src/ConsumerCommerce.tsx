import { type AssistedCommerceProps, customerTheme, PALETTE, useSafeInsets } from '@marevo/ui';
import { AssistedFrame, assistedQueries } from '@marevo/ui/AssistedFrame';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getApiBaseUrl } from './api/baseUrl';
import { AreaSheet } from './session/AreaSheet';
import { AssistedAuthProvider } from './session/AssistedAuthProvider';
import { OrderNumbers, ReadOrderNumbers } from './session/OrderNumbers';
import { useAssistedSession } from './session/useAssistedSession';
import { ConsumerNavigator } from './shell/ConsumerNavigator';
import { COLUMN_WIDTH } from './shell/layout/Layout';

/** The customer's shop, in which an agent shops for them under the agent's own rights until the time is up. */
export function ConsumerCommerce({
  name,
  orderNumbers = NONE,
  readOrderNumbers,
  orderId,
  ...session
}: AssistedCommerceProps) {
  const [queries] = useState(assistedQueries);
  const { start, areaPrompt } = useAssistedSession(session, queries);
  const { bottom } = useSafeInsets();
  const { context, onExit } = session;
  const areaAsked = (chosen: boolean) => {
    areaPrompt?.onDone(chosen);
    // Home names the area, and other reads were refused for want of one.
    if (chosen) void queries.invalidateQueries();
  };
  return (
    <AssistedFrame
      theme={customerTheme}
      title={`Shopping for ${name}`}
      onExit={onExit}
      queries={queries}
      lookup={catalogueThumbnail}
      baseUrl={getApiBaseUrl}
      problem={typeof start === 'object' ? start.error : undefined}
      isEnding={start === 'ending'}
    >
      {(start === 'open' || start === 'ending') && (
        <AssistedAuthProvider customerId={context.customer_id} expiresAt={context.expires_at} onExit={onExit}>
          <View aria-hidden={Boolean(areaPrompt)} style={styles.shop}>
            <OrderNumbers value={orderNumbers}>
              <ReadOrderNumbers value={readOrderNumbers}>
                <ConsumerNavigator initialState={orderId ? atOrder(orderId) : undefined} />
              </ReadOrderNumbers>
            </OrderNumbers>
          </View>
          {areaPrompt && (
            <View style={[styles.area, { paddingBottom: bottom + AREA_PADDING }]}>
              <AreaSheet onDone={areaAsked} />
            </View>
          )}
        </AssistedAuthProvider>
      )}
    </AssistedFrame>
  );
}

/** Opens an order, at its ways to pay if it is unpaid. Back leads to the other orders, and then to Home. */
const atOrder = (orderId: string) => ({
  routes: [{ name: 'Home' }, { name: 'Orders' }, { name: 'OrderDetail', params: { orderId, payAt: Date.now() } }],
});

const AREA_PADDING = 12;
const NONE = {};

const styles = StyleSheet.create({
  shop: { flex: 1 },
  area: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    width: '100%',
    maxWidth: COLUMN_WIDTH,
    padding: AREA_PADDING,
    backgroundColor: PALETTE.paper,
  },
});
