import { useContext, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ThemedText } from '../controls/text/ThemedText';
import { serverAddressOf } from '../media/serverAddressOf';
import { FONT_SIZE } from '../theme/fontSize';
import { useTheme } from '../theme/ThemeProvider';
import { CategoryPicturesContext } from './CategoryPicturesContext';
import { isBundledDefault } from './isBundledDefault';
import { PictureLayers } from './PictureLayers';

interface CataloguePhotoProps {
  node: {
    id: string;
    /** The category whose packaged picture stands for this one. */
    imageCategoryId?: string;
    /** `imageCategoryId`, as the server's trees name it. */
    image_category_id?: string;
    image_url?: string | null;
    image_fallback_url?: string | null;
  };
  /** Gives the size and the shape. */
  style?: StyleProp<ViewStyle>;
}

/** The picture of a category on its tile. It needs a `CategoryPicturesProvider` above it, as `CategoryPicture` does. */
export function CataloguePhoto({ node, style }: CataloguePhotoProps) {
  const { id, imageCategoryId = node.image_category_id, image_url, image_fallback_url } = node;
  const attempt = JSON.stringify([id, imageCategoryId, image_url, image_fallback_url]);
  return <PhotoAttempt key={attempt} node={{ ...node, imageCategoryId }} style={style} />;
}

function PhotoAttempt({ node, style }: CataloguePhotoProps) {
  const { surface } = useTheme();
  const pictures = useContext(CategoryPicturesContext);
  const [isPackagedBroken, setPackagedBroken] = useState(false);

  const baseUrl = pictures.baseUrl();
  const thumbnail = (node.imageCategoryId && pictures.lookup(node.imageCategoryId)) || pictures.lookup(node.id);
  const packaged = isPackagedBroken ? undefined : thumbnail;
  const image = node.image_url?.trim();
  const isOwnPicture = !isBundledDefault(image, thumbnail?.defaultPath, baseUrl);
  const paths = packaged ? [isOwnPicture && image] : [image, node.image_fallback_url?.trim(), thumbnail?.defaultPath];
  const addresses = paths.flatMap((path) => (path ? serverAddressOf(path, baseUrl) : []));
  const [uri, fallbackUri] = new Set(addresses);

  return (
    <PictureLayers
      packaged={packaged?.source}
      onPackagedError={() => setPackagedBroken(true)}
      uri={uri}
      fallbackUri={fallbackUri}
      fallback={
        // The text keeps its size: the picture around it doesn't grow with the letters, either.
        <ThemedText tone="muted" allowFontScaling={false} style={styles.missing}>
          Picture unavailable
        </ThemedText>
      }
      style={[{ backgroundColor: surface }, style]}
    />
  );
}

const styles = StyleSheet.create({
  missing: { fontSize: FONT_SIZE.overline, lineHeight: 14, textAlign: 'center' },
});
