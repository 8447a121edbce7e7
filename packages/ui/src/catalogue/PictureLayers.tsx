import { type ReactNode, useState } from 'react';
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DiscoveryPhoto } from '../media/DiscoveryPhoto';

interface PictureLayersProps {
  /** The picture that the app carries, unless it has failed. */
  packaged?: ImageSourcePropType;
  onPackagedError: () => void;
  /** The server's picture, if it has another. */
  uri?: string;
  fallbackUri?: string;
  /** Shown when nothing can be drawn. */
  fallback?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A picture that the app carries, and over it the server's. Either may be missing. */
export function PictureLayers({ packaged, onPackagedError, uri, fallbackUri, fallback, style }: PictureLayersProps) {
  const [loaded, setLoaded] = useState<string>();
  const nothing = packaged ? null : fallback;
  return (
    <View style={[styles.box, style]}>
      {packaged && (
        <Image
          source={packaged}
          resizeMode="contain"
          resizeMethod="resize"
          // Hidden once the server's picture has come, which may be transparent or of another shape.
          style={[styles.picture, uri !== undefined && loaded === uri && styles.covered]}
          onError={onPackagedError}
          accessible={false}
        />
      )}
      {uri ? (
        <DiscoveryPhoto
          // Without the packaged picture the remote ones are tried from the first again.
          retryKey={packaged ? 'over' : 'alone'}
          uri={uri}
          fallbackUri={fallbackUri}
          resizeMode="contain"
          style={styles.picture}
          fallback={nothing}
          onLoad={() => setLoaded(uri)}
          accessible={false}
        />
      ) : (
        nothing
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  picture: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    // Until the server's picture has come, the one that the app carries shows through it.
    backgroundColor: 'transparent',
  },
  covered: { opacity: 0 },
});
