import { useState } from 'react';
import { View } from 'react-native';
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
  /** The server's address, which is put in front of its paths. */
  baseUrl?: string;
}

/** The photos of a product page. */
export function ListingGalleryPresentation({ photoStyle, baseUrl, ...listing }: ListingGalleryPresentationProps) {
  // Only one photo is shown until the width is known: several would have no height, and all below them would jump up
  // and back.
  const [width, setWidth] = useState(0);
  const photos = listingPhotos(listing);
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {photos.length < 2 || width === 0 ? (
        <ListingPhoto {...photos[0]} baseUrl={baseUrl} style={photoStyle} />
      ) : (
        <PhotoPager count={photos.length} width={width}>
          {photos.map((photo) => (
            <View key={photo.testID} style={{ width }}>
              <ListingPhoto {...photo} baseUrl={baseUrl} style={[{ width }, photoStyle]} />
            </View>
          ))}
        </PhotoPager>
      )}
    </View>
  );
}
