import { useState } from 'react';
import { Image, type ImageRequireSource, StyleSheet, View } from 'react-native';
import { Icon } from '../../controls/icons/Icon';
import type { IconName } from '../../controls/icons/iconNames';
import { propertyVisualKey } from './propertyVisualKey';
import { PROPERTY_VISUALS } from './propertyVisuals';

export interface PropertyVisualProps {
  /** A key of `PROPERTY_VISUALS`. */
  visual: string;
  /** The full width when left out. */
  width?: number;
  height?: number;
  /** Stands there when there is no picture. */
  fallback?: IconName;
}

/** A picture beside words about property; screen readers pass over it. */
export function PropertyVisual({ visual, width, height = 90, fallback = 'home' }: PropertyVisualProps) {
  const [failed, setFailed] = useState<ImageRequireSource>();
  const picture = propertyVisualKey(visual) ? PROPERTY_VISUALS[visual]?.() : undefined;
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.box, { width: width ?? '100%', height }]}
    >
      {picture && picture !== failed ? (
        <Image
          source={picture}
          resizeMode="cover"
          accessibilityIgnoresInvertColors
          onError={() => setFailed(picture)}
          style={styles.picture}
        />
      ) : (
        <Icon name={fallback} size={32} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexShrink: 0, alignItems: 'center', justifyContent: 'center', borderRadius: 8, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
