import { DiscoveryPhoto } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getBaseUrl } from '../api/clientSession';

interface FramedPhotoProps {
  uri?: string | null;
  /** Tried when the first one can't be had. */
  fallbackUri?: string | null;
  /** What it shows. */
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
