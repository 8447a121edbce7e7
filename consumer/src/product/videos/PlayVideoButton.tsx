/*
 * Draws the pill that stands in for a video until the user asks to see it, and passes the tap on
 * through `onPress`. The same title and length feed both the visible text and the accessibility
 * label. The full form shows a thumbnail when the record has one, while the compact form leaves it
 * out and shortens the text to "Video". Nothing here loads the video itself.
 */
import { Icon, Pressable, RemoteImage, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import type { ProductVideoRecord } from '../../records/goods/productVideo';
import { joined } from '../../texts/joined';
import { videoLength } from './videoLength';

interface PlayVideoButtonProps {
  video: ProductVideoRecord;
  /** What the video shows. */
  title: string;
  /** Leaves out the picture, for use on a card. */
  compact?: boolean;
  onPress: () => void;
  testID?: string;
}

export function PlayVideoButton({ video, title, compact = false, onPress, testID }: PlayVideoButtonProps) {
  const { border, text } = useTheme();
  const { focusRing, handlers } = useHighlight();
  // 75 seconds gives "1:15". An unknown duration gives an empty string, which then goes into both
  // the label and the visible text.
  const length = videoLength(video.duration_seconds);
  return (
    <Pressable
      {...handlers}
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={joined([`Play video: ${title}`, length], ', ')}
      onPress={onPress}
      hitSlop={compact ? 4 : 0}
      style={({ pressed }) => [
        styles.pill,
        { borderColor: border },
        compact && styles.compact,
        pressed && styles.pressed,
        focusRing,
      ]}
    >
      {!compact && video.thumbnail_url ? (
        <RemoteImage
          aria-hidden
          importantForAccessibility="no"
          uri={video.thumbnail_url}
          baseUrl={getApiBaseUrl()}
          style={styles.picture}
        />
      ) : null}
      <Icon name="play" size={18} color={text} />
      <ThemedText variant="label">{joined([compact ? 'Video' : 'Watch video', length], ' · ')}</ThemedText>
    </Pressable>
  );
}

/**
 * The picture's left margin of -12 cancels the pill's padding of 12, so it starts at the edge, and
 * `overflow: 'hidden'` cuts it to the round corners. The compact height of 36 with a `hitSlop` of
 * 4 above and below gives 44 to touch.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    minHeight: TOKENS.touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: TOKENS.radius.pill,
  },
  compact: { minHeight: 36 },
  pressed: { opacity: 0.75 },
  picture: { width: 80, height: 48, marginLeft: -12 },
});
