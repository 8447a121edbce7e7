/*
 * Shows a listing's photos as a set of several, as one, with one that fails to load, and with
 * none. The pictures are drawn locally.
 */
import { ListingGalleryPresentation } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

/**
 * Holds no PNG data, so loading fails without any request to a server.
 */
const BROKEN = 'data:image/png;base64,broken';
/**
 * Square, tall and wide, so the same photo frame meets three proportions.
 */
const PICTURES = [
  drawnPicture({ width: 300, height: 300, color: '#00A896' }),
  drawnPicture({ width: 200, height: 400, color: '#FF6B4A' }),
  drawnPicture({ width: 600, height: 200, color: '#0A192F' }),
];

export function Page() {
  // The samples take slices of this list, so its first picture also opens the samples with one and
  // with a broken photo.
  const gallery = PICTURES.map((url) => ({ url }));
  return (
    <>
      <Sample name="Several photos">
        <ListingGalleryPresentation gallery={gallery} name="Maize flour" photoStyle={styles.photo} />
      </Sample>
      <Sample name="One photo">
        <ListingGalleryPresentation gallery={gallery.slice(0, 1)} name="Maize flour" photoStyle={styles.photo} />
      </Sample>
      <Sample name="Second photo cannot be loaded">
        <ListingGalleryPresentation
          gallery={[...gallery.slice(0, 1), { url: BROKEN }]}
          name="Maize flour"
          photoStyle={styles.photo}
        />
      </Sample>
      <Sample name="No photo">
        <ListingGalleryPresentation gallery={[]} name="Maize flour" />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({ photo: { width: '100%', height: 260, borderRadius: 8 } });
