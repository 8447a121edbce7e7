import { useState } from 'react';
import { ActivityIndicator, Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useKeptMiddle } from './useKeptMiddle';
import { usePinch } from './usePinch';

interface FullPhotoProps {
  address: string;
  /** 1 fits the photo to the window. */
  zoom: number;
  onZoom: (zoom: number) => void;
  onError: () => void;
}

/** A photo that can be enlarged and moved about. */
export function FullPhoto({ address, zoom, onZoom, onError }: FullPhotoProps) {
  const { width, height } = useWindowDimensions();
  const [loaded, setLoaded] = useState(false);
  const pinch = usePinch({ zoom, onZoom, most: 4 });
  const across = useKeptMiddle('across');
  const down = useKeptMiddle('down');
  const side = Math.max(200, Math.min(width - 16, height - 140, 900)) * zoom;
  return (
    <View {...pinch} style={styles.area}>
      <ScrollView {...down} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.middle}>
        <ScrollView
          horizontal
          {...across}
          keyboardShouldPersistTaps="handled"
          style={styles.across}
          contentContainerStyle={styles.middle}
        >
          <Image
            accessible
            accessibilityLabel="Photo, full size"
            source={{ uri: address }}
            resizeMode="contain"
            onLoad={() => setLoaded(true)}
            onError={onError}
            style={{ width: side, height: side }}
          />
        </ScrollView>
      </ScrollView>
      {!loaded && (
        <View style={styles.waiting}>
          <ActivityIndicator color="#FFFFFF" accessibilityLabel="Loading the photo" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  across: { flexGrow: 1, flexShrink: 0, width: '100%' },
  waiting: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
