import { Platform, StyleSheet } from 'react-native';
import { Pressable } from '../../controls/Pressable';
import { useHighlight } from '../../controls/useHighlight';
import { RemoteImage } from '../../media/RemoteImage';
import { useNetworkStatus } from '../../network/useNetworkStatus';
import { MediaPlaceholder } from '../../states/MediaPlaceholder';
import { TOKENS } from '../../theme/tokens';
import { fileAddress } from './fileLinks';
import { useWorkingLink } from './useWorkingLink';

interface PhotoTileProps {
  link: string;
  /** Spoken only. */
  label: string;
  size: number;
  onOpen: () => void;
  testID: string;
}

/** A small photo in a message. */
export function PhotoTile({ link, label, size, onOpen, testID }: PhotoTileProps) {
  const { online } = useNetworkStatus();
  const { focusRing, handlers } = useHighlight();
  const working = useWorkingLink(link);
  return (
    <Pressable
      testID={testID}
      // Browsers know no image button.
      accessibilityRole={Platform.OS === 'web' ? 'button' : 'imagebutton'}
      accessibilityLabel={label}
      onPress={onOpen}
      {...handlers}
      style={[styles.tile, { width: size, height: size }, focusRing]}
    >
      <RemoteImage
        uri={fileAddress(working.link)}
        onError={working.onError}
        retryKey={online}
        fallback={<MediaPlaceholder label="Photo could not load." height={size} />}
        resizeMode="cover"
        style={styles.picture}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { borderRadius: TOKENS.radius.md },
  picture: { width: '100%', height: '100%', borderRadius: TOKENS.radius.md },
});
