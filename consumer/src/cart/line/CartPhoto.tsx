import { DiscoveryPhoto, MediaPlaceholder, TOKENS } from '@marevo/ui';
import { getApiBaseUrl } from '../../api/baseUrl';

interface CartPhotoProps {
  uri?: string | null;
  size: number;
  /** Stands in place of a missing picture. */
  missing: string;
}

/** The small square picture of a line. */
export const CartPhoto = ({ uri, size, missing }: CartPhotoProps) => (
  <DiscoveryPhoto
    aria-hidden
    uri={uri}
    baseUrl={getApiBaseUrl()}
    resizeMode="cover"
    fallback={<MediaPlaceholder label={missing} height={size} style={{ width: size }} />}
    style={{ width: size, height: size, borderRadius: TOKENS.radius.md }}
  />
);
