import { Image, View } from 'react-native';
import type { Theme } from '../theme/buildTheme';
import { LOGO_IMAGE_URI } from './logoPictures/consumer';
import { DELIVERY_PARTNERS_LOGO_URI } from './logoPictures/delivery-partners';
import { MERCHANTS_LOGO_URI } from './logoPictures/merchants';
import { OPERATIONS_LOGO_URI } from './logoPictures/operations';
import { PUDO_PARTNERS_LOGO_URI } from './logoPictures/pudo-partners';

// Functions, so that only the picture that is shown is loaded.
const PICTURES: Record<Theme['brand'], () => string> = {
  consumer: () => LOGO_IMAGE_URI,
  merchants: () => MERCHANTS_LOGO_URI,
  'delivery-partners': () => DELIVERY_PARTNERS_LOGO_URI,
  'pudo-partners': () => PUDO_PARTNERS_LOGO_URI,
  operations: () => OPERATIONS_LOGO_URI,
};

/** The picture mark alone. It stays silent for screen readers: the logo around it says the name. */
export function LogoMark({ size, brand = 'consumer' }: { size: number; brand?: Theme['brand'] }) {
  const square = { width: size, height: size, borderRadius: size * 0.22 };
  return (
    <View aria-hidden style={square}>
      <Image source={{ uri: PICTURES[brand]() }} style={square} />
    </View>
  );
}
