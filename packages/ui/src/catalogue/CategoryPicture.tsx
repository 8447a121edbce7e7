import { type ReactNode, useContext, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { serverAddressOf } from '../media/serverAddressOf';
import { CategoryPicturesContext } from './CategoryPicturesContext';
import { categoryPicturePlan } from './categoryPicturePlan';
import { PictureLayers } from './PictureLayers';

interface CategoryPictureProps {
  node: { id: string; image_url?: string | null; image_fallback_url?: string | null };
  style?: StyleProp<ViewStyle>;
  /** The server's address, in place of the provider's. */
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

  const thumbnail = pictures.lookup(node.id);
  const packaged = isPackagedBroken ? undefined : thumbnail;
  const remote = categoryPicturePlan({
    imageUrl: node.image_url,
    fallbackUrl: node.image_fallback_url,
    defaultPath: thumbnail?.defaultPath,
    packagedShown: packaged !== undefined,
    resolve: resolveUri ?? ((path) => serverAddressOf(path, baseUrl || pictures.baseUrl())),
  });
  return (
    <PictureLayers
      packaged={packaged?.source}
      onPackagedError={() => setPackagedBroken(true)}
      uri={remote.primary}
      fallbackUri={remote.fallback}
      fallback={fallback}
      style={style}
    />
  );
}
