import { Card, Icon, PickupQrCode, PinDigits, Row, Stack, ThemedText, tintForeground, useTheme } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { isAssistedCommerce } from '../../api/clientSession';
import { PART_RECEIVE_NOTICE } from '../../cart/partNotices';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { PIN_MISSING_COPY } from '../../texts/paymentTexts';
import type { OrderView } from '../detail/orderView';
import { SupportContact } from '../support/SupportContact';
import { AssistedPinHelp } from './AssistedPinHelp';
import { PinForCustomer } from './PinForCustomer';

interface PinBlockProps {
  view: OrderView;
}

const SHARE_LATE =
  'Your confirmation PIN — share it with your delivery partner (or the merchant, for pickup) only once your order arrives:';

/** The PIN that hands an order over, or the way to help when this device has none. */
export function PinBlock({ view: { orderId, pin, needsPin, hasParts } }: PinBlockProps) {
  const theme = useTheme();
  if (!needsPin || pin === undefined) return null;
  if (pin === null) return <MissingPin orderId={orderId} />;
  return (
    <Card>
      <Stack gap={3}>
        <Row gap={2} wrap>
          <Icon name="shield" color={tintForeground(theme.primaryAction, theme)} />
          <ThemedText variant="heading">Confirmation PIN</ThemedText>
          <PinDigits pin={pin} name="Confirmation PIN" />
        </Row>
        <PinForCustomer />
        <ThemedText variant="caption" tone="muted">
          {hasParts ? PART_RECEIVE_NOTICE : SHARE_LATE}
        </ThemedText>
        <View style={styles.code}>
          <PickupQrCode orderId={orderId} pin={pin} testID="order-detail-pin-qr" />
        </View>
      </Stack>
    </Card>
  );
}

function MissingPin({ orderId }: { orderId: string }) {
  const navigation = useNavigation<ConsumerNavigation>();
  return (
    <Card>
      {isAssistedCommerce() ? (
        <AssistedPinHelp orderId={orderId} />
      ) : (
        <Stack gap={3}>
          <ThemedText>{PIN_MISSING_COPY}</ThemedText>
          <SupportContact
            orderId={orderId}
            quickOrderHelp
            onOpenCase={(caseId) => navigation.navigate('SupportCase', { caseId })}
          />
        </Stack>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ code: { alignItems: 'center' } });
