/*
 * Shows how a category picture chooses between the app's own image, the server's image and a
 * fallback icon. The lookup given to the provider wraps the built-in thumbnails and adds one id
 * whose own image can't load. Pictured draws each case small and large with the same node.
 */
import { Icon } from '@marevo/ui';
import { CategoryPicture, CategoryPicturesProvider } from '@marevo/ui/catalogue';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import { StyleSheet } from 'react-native';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

const SERVER_PICTURE = drawnPicture({ width: 200, height: 120, color: '#00A896' });
const BROKEN = 'data:image/png;base64,broken';
const RICE = 'grains-flour-cereals--rice';

/**
 * For the id 'broken' it returns a source that fails together with a defaultPath that works, so
 * the step from one to the other can be seen. Other ids go to the built-in thumbnails.
 */
const pictures = (id: string) =>
  id === 'broken' ? { source: { uri: BROKEN }, defaultPath: SERVER_PICTURE } : catalogueThumbnail(id);

export function Page() {
  return (
    <CategoryPicturesProvider lookup={pictures} baseUrl={() => ''}>
      <Pictured name="The app's own picture" id={RICE} />
      <Pictured name="The server has another, of another shape" id={RICE} image_url={SERVER_PICTURE} />
      <Pictured name="The server's picture fails" id={RICE} image_url={BROKEN} />
      <Pictured name="The app's own fails, the server's copy is shown" id="broken" />
      <Pictured name="No picture at all" id="unknown" />
    </CategoryPicturesProvider>
  );
}

/**
 * NO_PICTURE is declared further down, which works because it is read when the component renders,
 * after the module has loaded.
 */
function Pictured({ name, ...node }: { name: string; id: string; image_url?: string }) {
  return (
    <Sample name={name} row>
      <CategoryPicture node={node} style={styles.small} fallback={NO_PICTURE} />
      <CategoryPicture node={node} style={styles.large} fallback={NO_PICTURE} />
    </Sample>
  );
}

const NO_PICTURE = <Icon name="package" size={32} />;

const styles = StyleSheet.create({
  small: { width: 64, height: 64, borderRadius: 8 },
  large: { width: 128, height: 128, borderRadius: 12 },
});
