import type { WholesaleScreenProps } from '../navigation/WholesaleScreen';
import { useBuyer } from '../session/useBuyer';
import { WholesalerCatalogueForm } from './WholesalerCatalogueForm';

/** What one shop sells wholesale. Nothing of one buyer stays for the next. */
export function WholesalerCatalogue({ route }: WholesaleScreenProps<'WholesalerCatalogue'>) {
  const { merchantId } = route.params;
  const { key } = useBuyer();
  return <WholesalerCatalogueForm key={key.join(' ')} merchantId={merchantId} />;
}
