import { Icon, Row, ThemedText, useTheme } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { BUYER_PROTECTION_COPY } from '../../texts/paymentTexts';

/** When the merchant gets the money. */
export const BuyerProtectionNote = () => (
  <Row gap={2} align="flex-start">
    <Icon name="shield" size={16} color={useTheme().textMuted} />
    <ThemedText variant="caption" tone="muted" style={styles.text}>
      {BUYER_PROTECTION_COPY}
    </ThemedText>
  </Row>
);

const styles = StyleSheet.create({ text: { flex: 1 } });
