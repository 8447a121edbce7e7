import { type OrderState, Row, SectionBoundary, Stack, ThemedText } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CallPartner } from './privacy/CallPartner';

/** Somebody brings the goods, or fetches them to do so. */
export const ON_THE_WAY: ReadonlySet<string> = new Set([
  'RIDER_ASSIGNED',
  'PICKED_UP',
  'OUT_FOR_DELIVERY',
] satisfies OrderState[]);

interface StateRowProps {
  orderId: string;
  /** Stands above the state, and beside the call. */
  title?: ReactNode;
  /** The state in words. */
  text: string;
  isOnTheWay: boolean;
}

/** How far an order is, with a button to call the rider. Its room is kept from the start: the number is read later. */
export const StateRow = ({ orderId, title, text, isOnTheWay }: StateRowProps) => (
  <Row gap={2} style={isOnTheWay && styles.withCall}>
    <Stack gap={1} style={styles.state}>
      {title}
      <ThemedText variant="heading">{text}</ThemedText>
    </Stack>
    {isOnTheWay && (
      <View style={styles.call}>
        <SectionBoundary label={null}>
          <CallPartner orderId={orderId} />
        </SectionBoundary>
      </View>
    )}
  </Row>
);

const styles = StyleSheet.create({
  withCall: { minHeight: 44 },
  state: { flex: 1 },
  call: { minWidth: 74 },
});
