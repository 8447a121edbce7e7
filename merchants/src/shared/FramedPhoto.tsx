import { DiscoveryPhoto } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getBaseUrl } from '../api/clientSession';

interface FramedPhotoProps {
  uri?: string | null;
  /** The picture to show if the first one can't be loaded. */
  fallbackUri?: string | null;
  /** What the picture shows. */
  name: string;
  size: number;
  /** Stands in the frame when there is no picture. */
  fallback?: ReactNode;
}

/** The whole of a small picture, in a place that keeps its size. */
export function FramedPhoto({ name, size, ...photo }: FramedPhotoProps) {
  const frame = { width: size, height: size };
  return (
    <View style={[styles.frame, frame]}>
      <DiscoveryPhoto {...photo} baseUrl={getBaseUrl()} resizeMode="contain" accessibilityLabel={name} style={frame} />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { alignItems: 'center', justifyContent: 'center' } });
