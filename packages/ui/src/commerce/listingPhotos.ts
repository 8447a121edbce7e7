export interface ListingImage {
  /** The full picture: an address or a server path. */
  url: string;
  /** Other sizes; `detail` is the one made for product pages. */
  derivatives?: { detail?: { url?: string | null } | null } | null;
}

interface Listing {
  gallery: readonly ListingImage[];
  /** The one picture of a listing without a gallery. */
  fallbackUrl?: string | null;
  name: string;
}

/** What the gallery of a listing shows, photo by photo. */
export function listingPhotos({ gallery, fallbackUrl, name }: Listing) {
  const single = fallbackUrl ? [{ uri: fallbackUrl, fallbackUri: undefined }] : [];
  const pictures = gallery.length
    ? gallery.map(({ url, derivatives }) => ({ uri: derivatives?.detail?.url || url, fallbackUri: url }))
    : single;
  return pictures.map((picture, index) => ({
    ...picture,
    testID: `product-photo-${index}`,
    accessibilityLabel: pictures.length === 1 ? name : `${name}, photo ${index + 1} of ${pictures.length}`,
  }));
}
