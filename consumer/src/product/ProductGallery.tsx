/*
 * Shows the pictures of an offer and hands the product's name and fallback picture on to the
 * shared gallery.
 */
import { ListingGalleryPresentation } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { memo } from 'react';
import { getApiBaseUrl } from '../api/baseUrl';
import { useGoodsPhotoStyle } from '../shared/useGoodsPhotoStyle';
import { listingImagesQuery } from './listingImages';

interface ProductGalleryProps {
  /** The offer whose pictures are shown. */
  merchantProductId?: string;
  /** The product's own picture, for an offer without any. */
  fallbackUrl?: string;
  name: string;
}

export const ProductGallery = memo(({ merchantProductId = '', ...product }: ProductGalleryProps) => {
  // A hook can't be called conditionally, so a missing offer id turns the read off instead. The
  // gallery then gets an empty list, as it does while loading.
  const { data: images = [] } = useQuery({
    ...listingImagesQuery(merchantProductId),
    enabled: merchantProductId !== '',
  });
  const photoStyle = useGoodsPhotoStyle();
  return <ListingGalleryPresentation gallery={images} baseUrl={getApiBaseUrl()} photoStyle={photoStyle} {...product} />;
});
