import { View } from 'react-native';
import { useLazyPart } from '../../controls/useLazyPart';

// The drawing library is large, and no start should wait for it.
const loadDrawing = async () => (await import('./GoogleDrawing')).GoogleDrawing;

export function GoogleLogo({ size = 18 }: { size?: number }) {
  const { part: Drawing } = useLazyPart(loadDrawing);
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={{ width: size, height: size }}>
      {Drawing && <Drawing size={size} />}
    </View>
  );
}
