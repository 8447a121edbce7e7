import { formatDateTime, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TrackedParcel } from '../../records/orders/orderTracking';
import { windowText } from '../../texts/windowText';
import { WithheldNote } from '../pin/PinCard';
import { OVER_OR_STOPPED } from './foodStage';
import type { FoodOrder } from './useFoodOrder';

/** When the kitchen and the delivery should be done. While nobody knows, the room stays, so that no button moves. */
export function FoodEstimates({ food: { kitchen, parcels, lines, isFresh, awaitsTimes } }: { food: FoodOrder }) {
  const [height, setHeight] = useState(0);
  // Food that is no longer coming can't take longer than estimated.
  const isComing = lines.some(({ stage }) => !OVER_OR_STOPPED.has(stage));
  const isLate = isComing && parcels.some(({ finished, late }) => !finished && late);
  const estimates = deliveryEstimates(parcels);
  if (!isFresh) {
    return (
      height > 0 && (
        <View style={{ minHeight: height }}>
          <WithheldNote />
        </View>
      )
    );
  }
  if (!kitchen && !isLate && !awaitsTimes && estimates.length === 0) {
    if (height > 0) setHeight(0);
    return null;
  }
  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <Stack gap={4}>
        {kitchen?.overdue && (
          <InlineAlert tone="warning">
            The restaurant’s preparation estimate has passed. We are checking for an update.
          </InlineAlert>
        )}
        {kitchen && !kitchen.overdue && (
          <ThemedText>
            {`Restaurant estimates food ready around ${formatDateTime(kitchen.at)}. This is not the delivery time.`}
          </ThemedText>
        )}
        {isLate ? (
          <InlineAlert tone="warning">
            Your delivery is taking longer than estimated. You can contact Marevo below.
          </InlineAlert>
        ) : (
          estimates.map((estimate) => <ThemedText key={estimate}>{estimate}</ThemedText>)
        )}
        {awaitsTimes && <View style={styles.estimate} />}
      </Stack>
    </View>
  );
}

/** On a phone, an estimate takes two lines. */
const styles = StyleSheet.create({ estimate: { height: 44 } });

function deliveryEstimates(parcels: readonly TrackedParcel[]): string[] {
  const windows = parcels.flatMap(({ finished, late, estimate }) => {
    if (finished || late || estimate?.status !== 'ESTIMATED' || !estimate.latest) return [];
    const { earliest, latest } = estimate;
    return windowText({ earliest: earliest === latest ? null : earliest, latest }, ' – ');
  });
  return windows.map((window, index) => {
    const part = windows.length > 1 ? ` (part ${index + 1})` : '';
    return `Delivery estimate${part}: ${window}`;
  });
}
