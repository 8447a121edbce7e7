/*
 * Shows which picture a catalogue photo picks when the app, a related category or the server can
 * supply one, and what remains when none can. The provider gives the photos their lookup of
 * built-in thumbnails. Pictured draws each case in two sizes.
 */
import { CataloguePhoto, CategoryPicturesProvider } from '@marevo/ui/catalogue';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

/**
 * At 200 by 120 it is wider than the square boxes below, so stretching or cropping becomes
 * visible.
 */
const SERVER_PICTURE = drawnPicture({ width: 200, height: 120, color: '#00A896' });
/**
 * Holds no valid PNG, so loading fails without any network and the photo has to fall back.
 */
const BROKEN = 'data:image/png;base64,broken';
const RICE = 'grains-flour-cereals--rice';

export function Page() {
  return (
    <CategoryPicturesProvider lookup={catalogueThumbnail} baseUrl={() => ''}>
      <Pictured name="The app's own picture" id={RICE} />
      <Pictured name="That of the category that stands for it" id="build-roofing" imageCategoryId={RICE} />
      <Pictured name="The server has another, of another shape" id={RICE} image_url={SERVER_PICTURE} />
      <Pictured name="The server's picture fails" id={RICE} image_url={BROKEN} />
      <Pictured name="Only the server's second picture" id="unknown" image_fallback_url={SERVER_PICTURE} />
      <Pictured name="No picture at all" id="unknown" image_url={BROKEN} />
    </CategoryPicturesProvider>
  );
}

/**
 * Everything except the name becomes the node, so the attributes in Page carry the field names of
 * the catalogue data, such as image_url.
 */
function Pictured({ name, ...node }: { name: string } & ComponentProps<typeof CataloguePhoto>['node']) {
  return (
    <Sample name={name} row>
      <CataloguePhoto node={node} style={styles.small} />
      <CataloguePhoto node={node} style={styles.large} />
    </Sample>
  );
}

const styles = StyleSheet.create({
  small: { width: 64, height: 64, borderRadius: 8 },
  large: { width: 128, height: 128, borderRadius: 12 },
});
