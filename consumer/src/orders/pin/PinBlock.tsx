import { Card, Icon, PickupQrCode, PinDigits, Row, Stack, ThemedText, tintForeground, useTheme } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { isAssistedCommerce } from '../../api/clientSession';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { PIN_MISSING_COPY } from '../../texts/paymentTexts';
import type { OrderView } from '../detail/orderView';
import { hasCodeToOpen, isOnlyWork, nonPhysicalQuery } from '../nonPhysical/nonPhysicalItems';
import { SupportContact } from '../support/SupportContact';
import { useIsBrought } from '../useIsBrought';
import { AssistedPinHelp } from './AssistedPinHelp';
import { PinForCustomer } from './PinForCustomer';
import { whoGetsPin } from './whoGetsPin';

interface PinBlockProps {
  view: OrderView;
}

/** The PIN that hands an order over, or the way to help when this device has none. */
export function PinBlock({ view }: PinBlockProps) {
  const { orderId, record, pin, needsPin } = view;
  const theme = useTheme();
  // Not read here: the payment card reads it.
  const { data: bought } = useQuery({ ...nonPhysicalQuery(orderId), enabled: false });
  const isBrought = useIsBrought(record);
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
        {hasCodeToOpen(bought) && (
          <ThemedText>This is not the code or file that was bought: tap "Open" further down for that.</ThemedText>
        )}
        <ThemedText variant="caption" tone="muted">
          {whoGetsPin({ ...view, isBrought, isWork: isOnlyWork(record, bought) })}
        </ThemedText>
        <View style={styles.code}>
          <PickupQrCode orderId={orderId} pin={pin} testID="order-detail-pin-qr" />
        </View>
      </Stack>
    </Card>
  );
}

/** Stands in place of a missing PIN. */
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
