import { ListingGalleryPresentation } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { type ComponentProps, memo } from 'react';
import { getApiBaseUrl } from '../api/baseUrl';
import { listingImagesQuery } from './listingImages';

interface ProductGalleryProps {
  /** The offer whose pictures are shown. */
  merchantProductId?: string;
  /** The product's own picture, for an offer without any. */
  fallbackUrl?: string;
  name: string;
  photoStyle?: ComponentProps<typeof ListingGalleryPresentation>['photoStyle'];
}

export const ProductGallery = memo(({ merchantProductId = '', ...product }: ProductGalleryProps) => {
  const { data: images = [] } = useQuery({
    ...listingImagesQuery(merchantProductId),
    enabled: merchantProductId !== '',
  });
  return <ListingGalleryPresentation gallery={images} baseUrl={getApiBaseUrl()} {...product} />;
});
