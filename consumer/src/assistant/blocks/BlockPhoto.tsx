import { DiscoveryPhoto, MediaPlaceholder, TOKENS } from '@marevo/ui';
import { getApiBaseUrl } from '../../api/baseUrl';
import { textOf } from '../../records/assistant/blockFields';

interface BlockPhotoProps {
  uri: unknown;
  name: string;
  height: number;
  width?: number | '100%';
}

export const BlockPhoto = ({ uri, name, height, width = '100%' }: BlockPhotoProps) => (
  <DiscoveryPhoto
    accessibilityLabel={name}
    uri={textOf(uri)}
    baseUrl={getApiBaseUrl()}
    resizeMode="cover"
    fallback={<MediaPlaceholder label="No photo" height={height} style={{ width }} />}
    style={{ width, height, borderRadius: TOKENS.radius.md }}
  />
);
