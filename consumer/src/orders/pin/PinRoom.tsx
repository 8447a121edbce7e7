import { Card, ThemedText } from '@marevo/ui';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

interface PinRoomProps {
  /** Nobody knows now whether the PIN still counts. */
  isWithheld: boolean;
  /** The card with the PIN. */
  children: ReactNode;
}

/** Hides a PIN while its order may have changed. Its room stays, so that the buttons below do not move. */
export function PinRoom({ isWithheld, children }: PinRoomProps) {
  const [height, setHeight] = useState(0);
  if (!isWithheld) {
    return <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>{children}</View>;
  }
  if (height === 0) return null;
  return (
    <Card style={{ height }}>
      <ThemedText tone="muted">This shows again once the latest state of your order is known.</ThemedText>
    </Card>
  );
}
