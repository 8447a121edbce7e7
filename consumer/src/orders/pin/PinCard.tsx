import { Card, Row, Stack, ThemedText } from '@marevo/ui';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface PinCardProps {
  title: string;
  /** Beside the title: the PIN, or what shows it. */
  pin?: ReactNode;
  /** What is handed over for it, and where. This stays while the PIN is hidden. */
  goods?: ReactNode;
  /** Nobody knows now whether the PIN still counts. */
  isWithheld: boolean;
  /** What else the card says of the PIN. */
  children: ReactNode;
}

/** The card with a PIN, which is hidden while its order may have changed. Its room stays, so that no button below moves. */
export function PinCard({ title, pin, goods, isWithheld, children }: PinCardProps) {
  const [height, setHeight] = useState(0);
  if (isWithheld && height === 0 && !goods) return null;
  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <Card style={isWithheld && { minHeight: height }}>
        <Stack gap={3}>
          <Row gap={2} wrap style={styles.head}>
            <ThemedText variant="heading">{title}</ThemedText>
            {!isWithheld && pin}
          </Row>
          {goods}
          {isWithheld ? <WithheldNote /> : children}
        </Stack>
      </Card>
    </View>
  );
}

/** In place of what may no longer be true. */
export const WithheldNote = () => (
  <ThemedText tone="muted">Waiting for the latest order status. Check your connection.</ThemedText>
);

const styles = StyleSheet.create({ head: { minHeight: 44, alignContent: 'center' } });
