import { Image, View } from 'react-native';
import type { Theme } from '../theme/buildTheme';
import {
  DELIVERY_PARTNERS_LOGO_URI,
  LOGO_IMAGE_URI,
  MERCHANTS_LOGO_URI,
  OPERATIONS_LOGO_URI,
  PUDO_PARTNERS_LOGO_URI,
} from './logoPictures';

const PICTURES: Record<Theme['brand'], string> = {
  consumer: LOGO_IMAGE_URI,
  merchants: MERCHANTS_LOGO_URI,
  'delivery-partners': DELIVERY_PARTNERS_LOGO_URI,
  'pudo-partners': PUDO_PARTNERS_LOGO_URI,
  operations: OPERATIONS_LOGO_URI,
};

/** The picture mark alone. It stays silent for screen readers: the logo around it says the name. */
export function LogoMark({ size, brand = 'consumer' }: { size: number; brand?: Theme['brand'] }) {
  const square = { width: size, height: size, borderRadius: size * 0.22 };
  return (
    <View aria-hidden style={square}>
      <Image source={{ uri: PICTURES[brand] }} style={square} />
    </View>
  );
}
