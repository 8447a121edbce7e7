/*
 * Shows a shop's picture centred in a square of 80 by 80, scaled with `contain` so that a wide
 * banner isn't cropped, and labels it with the shop's name.
 */
import { DiscoveryPhoto, Icon } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { getBaseUrl } from '../../api/clientSession';

interface SupplierPhotoProps {
  /** The shop's. */
  name: string;
  logo?: string | null;
  /**
   * Passed on as `fallbackUri`; the store icon is the fallback after both pictures.
   */
  banner?: string | null;
}

/** The picture of a shop: its logo, or else its banner. */
export const SupplierPhoto = ({ name, logo, banner }: SupplierPhotoProps) => (
  <View style={styles.frame}>
    <DiscoveryPhoto
      uri={logo}
      fallbackUri={banner}
      baseUrl={getBaseUrl()}
      resizeMode="contain"
      accessibilityLabel={name}
      fallback={<Icon name="store" size={40} />}
      style={styles.photo}
    />
  </View>
);

const styles = StyleSheet.create({
  frame: { width: 80, height: 80, alignItems: 'center', justifyContent: 'center' },
  photo: { width: 80, height: 80 },
});
