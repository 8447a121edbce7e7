import { Card, Stack, ThemedText } from '@marevo/ui';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

interface PinRoomProps {
  title: string;
  /** Nobody knows now whether the PIN still counts. */
  isWithheld: boolean;
  /** What the card says of the PIN. */
  children: ReactNode;
}

/** The card with a PIN, which is hidden while its order may have changed. Its room stays, so that no button below moves. */
export function PinRoom({ title, isWithheld, children }: PinRoomProps) {
  const [height, setHeight] = useState(0);
  if (isWithheld && height === 0) return null;
  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <Card style={isWithheld && { height }}>
        <Stack gap={3}>
          <ThemedText variant="heading">{title}</ThemedText>
          {isWithheld ? <WithheldNote /> : children}
        </Stack>
      </Card>
    </View>
  );
}

/** In place of what may no longer be true. */
export const WithheldNote = () => (
  <ThemedText tone="muted">This shows again once the latest state of your order is known.</ThemedText>
);
