import { DiscoveryPhoto, MediaPlaceholder, TOKENS } from '@marevo/ui';
import { getApiBaseUrl } from '../../api/baseUrl';
import { textOf } from '../../records/assistant/blockFields';

interface BlockPhotoProps {
  uri: unknown;
  name: string;
  height: number;
  width?: number | '100%';
  /** Shows the whole picture. Otherwise it fills the space, and its edges are cut off. */
  isWhole?: boolean;
}

export const BlockPhoto = ({ uri, name, height, width = '100%', isWhole }: BlockPhotoProps) => (
  <DiscoveryPhoto
    accessibilityLabel={name}
    uri={textOf(uri)}
    baseUrl={getApiBaseUrl()}
    resizeMode={isWhole ? 'contain' : 'cover'}
    fallback={<MediaPlaceholder label="No photo" height={height} style={{ width }} />}
    style={{ width, height, borderRadius: TOKENS.radius.md }}
  />
);
