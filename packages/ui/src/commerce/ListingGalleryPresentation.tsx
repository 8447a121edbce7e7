import { ListingPhoto, type PhotoStyle } from './ListingPhoto';
import { type ListingImage, listingPhotos } from './listingPhotos';
import { PhotoPager } from './PhotoPager';

interface ListingGalleryPresentationProps {
  gallery: readonly ListingImage[];
  /** The picture to show when the gallery is empty. */
  fallbackUrl?: string | null;
  /** The product's name, for screen readers. */
  name: string;
  photoStyle?: PhotoStyle;
  /** What server paths are joined to. */
  baseUrl?: string;
}

/** The photos of a product page. */
export function ListingGalleryPresentation({ photoStyle, baseUrl, ...listing }: ListingGalleryPresentationProps) {
  const photos = listingPhotos(listing);
  if (photos.length < 2) return <ListingPhoto {...photos[0]} baseUrl={baseUrl} style={photoStyle} />;
  return (
    <PhotoPager count={photos.length}>
      {(width) =>
        photos.map((photo) => (
          <ListingPhoto key={photo.testID} {...photo} baseUrl={baseUrl} style={[photoStyle, { width }]} />
        ))
      }
    </PhotoPager>
  );
}
