import { type ReactNode, useContext, useState } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { RemoteImage } from '../media/RemoteImage';
import { serverAddressOf } from '../media/serverAddressOf';
import { CategoryPicturesContext } from './CategoryPicturesContext';
import { categoryPicturePlan } from './categoryPicturePlan';

interface CategoryPictureProps {
  node: { id: string; image_url?: string | null; image_fallback_url?: string | null };
  style?: StyleProp<ViewStyle>;
  /** In place of the provider's. */
  baseUrl?: string;
  /** How a path becomes an address, in place of the usual way. */
  resolveUri?: (path: string) => string;
  /** Shown when nothing can be drawn. */
  fallback?: ReactNode;
  /** A change starts the picture over. */
  retryKey?: string | number;
}

/** The picture of a catalogue node: at once the one that the app carries, and over it the server's if it has another. */
export function CategoryPicture({ retryKey, ...picture }: CategoryPictureProps) {
  return <PictureAttempt key={JSON.stringify([picture.node.id, retryKey])} {...picture} />;
}

function PictureAttempt({ node, style, baseUrl, resolveUri, fallback }: Omit<CategoryPictureProps, 'retryKey'>) {
  const pictures = useContext(CategoryPicturesContext);
  const [isPackagedBroken, setPackagedBroken] = useState(false);
  const [loaded, setLoaded] = useState<string>();

  const thumbnail = pictures.lookup(node.id);
  const packaged = isPackagedBroken ? undefined : thumbnail;
  const remote = categoryPicturePlan({
    imageUrl: node.image_url,
    fallbackUrl: node.image_fallback_url,
    defaultPath: thumbnail?.defaultPath,
    packagedShown: packaged !== undefined,
    resolve: resolveUri ?? ((path) => serverAddressOf(path, baseUrl || pictures.baseUrl())),
  });
  const nothing = packaged ? null : fallback;

  return (
    <View style={[styles.box, style]}>
      {packaged && (
        <Image
          source={packaged.source}
          resizeMode="contain"
          // A picture over it that is transparent or of another shape must not let it show through.
          style={[styles.picture, remote.primary !== undefined && loaded === remote.primary && styles.covered]}
          onError={() => setPackagedBroken(true)}
          accessible={false}
        />
      )}
      {remote.primary ? (
        <RemoteImage
          // Without the packaged picture the remote ones are tried from the first again.
          retryKey={packaged !== undefined}
          uri={remote.primary}
          fallbackUri={remote.fallback}
          resizeMode="contain"
          style={styles.picture}
          fallback={nothing}
          onLoad={() => setLoaded(remote.primary)}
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
  picture: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  covered: { opacity: 0 },
});
