import { Icon } from '@marevo/ui';
import { FramedPhoto } from './FramedPhoto';

interface SupplierPhotoProps {
  /** The name of the shop. */
  name: string;
  logo?: string | null;
  banner?: string | null;
}

/** The picture of a shop: its logo, or else its banner. */
export const SupplierPhoto = ({ name, logo, banner }: SupplierPhotoProps) => (
  <FramedPhoto uri={logo} fallbackUri={banner} name={name} size={80} fallback={<Icon name="store" size={40} />} />
);
