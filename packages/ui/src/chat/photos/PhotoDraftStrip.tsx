import { Image, StyleSheet, View } from 'react-native';
import { Icon } from '../../controls/icons/Icon';
import { Pressable } from '../../controls/Pressable';
import { useHighlight } from '../../controls/useHighlight';
import type { PickedImage } from '../../media/pickImage';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { photoData } from './photoData';

interface PhotoDraftStripProps {
  photos: PickedImage[];
  onRemove: (position: number) => void;
}

/** The photos that will go out with the message. */
export function PhotoDraftStrip({ photos, onRemove }: PhotoDraftStripProps) {
  const { border } = useTheme();
  if (photos.length === 0) return null;
  return (
    <View testID="chat-photo-draft" style={styles.strip}>
      {photos.map((photo, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same photo may be added twice
        <View key={position}>
          <Image
            accessible
            accessibilityLabel={`Photo ${position + 1} to send`}
            source={{ uri: photoData(photo) }}
            resizeMethod="resize"
            style={[styles.preview, { borderColor: border }]}
          />
          {/* When a photo is removed, the next one takes its place. It gets a new button, so that a double tap does
              not remove it, too. */}
          <RemoveButton key={photos.length} position={position} onPress={() => onRemove(position)} />
        </View>
      ))}
    </View>
  );
}

function RemoveButton({ position, onPress }: { position: number; onPress: () => void }) {
  const { elevated, border, text } = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      testID={`chat-photo-remove-${position}`}
      accessibilityRole="button"
      accessibilityLabel={`Remove photo ${position + 1}`}
      onPress={onPress}
      {...handlers}
      style={styles.remove}
    >
      <View style={[styles.disc, { backgroundColor: elevated, borderColor: border }, focusRing]}>
        <Icon name="close" size={16} color={text} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[2] },
  preview: { width: 88, height: 88, borderWidth: 1, borderRadius: TOKENS.radius.md },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: TOKENS.touchTarget,
    height: TOKENS.touchTarget,
    alignItems: 'flex-end',
    padding: TOKENS.space[1],
  },
  disc: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 13,
  },
});
