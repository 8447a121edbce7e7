interface ProductWholesaleOffersProps {
  productId: string;
  name: string;
  parts?: boolean;
  onBrowseOther: () => void;
}

/** What all shops ask for one product that the business sells itself. */
export const ProductWholesaleOffers = (_: ProductWholesaleOffersProps) => null;
