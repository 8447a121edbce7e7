/*
 * Loads the player on demand and plays one video with it, with a mute button underneath. Until the
 * player is there a skeleton holds its place, and either kind of failure replaces the whole view
 * with a note. Whether the screen has focus decides if the player is paused, so playback can go on
 * when the user returns.
 */
import { loadVideoPlayer } from '@marevo/device';
import { Button, Skeleton, Stack, ThemedText, useLazyPart } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';

interface VideoViewProps {
  url: string;
  title: string;
  testID?: string;
}

/** Plays a video at once, and stops when another screen comes in front. */
export function VideoView({ url, title, testID }: VideoViewProps) {
  const { part: Player, failure } = useLazyPart(loadVideoPlayer);
  const isInFront = useIsFocused();
  const [muted, setMuted] = useState(false);
  const [failed, setFailed] = useState(false);
  // Nothing here sets `failed` back to false, so the note stays until the view is mounted anew.
  const fail = useCallback(() => setFailed(true), []);

  // `failure` means that the player could not be loaded, `failed` that a loaded player reported a
  // problem with this video. Each has its own advice for the user.
  if (failure) return <Note text="Update the Marevo app to watch product videos." />;
  if (failed) return <Note text="This video could not be played. Try again later." />;
  if (!Player) return <Skeleton width="100%" height={180} />;
  return (
    <Stack gap={2} testID={testID}>
      <Player
        url={url}
        muted={muted}
        paused={!isInFront}
        accessibilityLabel={`Video: ${title}`}
        onFail={fail}
        style={styles.picture}
      />
      <Button
        variant="secondary"
        size="sm"
        icon={muted ? 'volume-off' : 'volume'}
        accessibilityLabel={muted ? 'Unmute video' : 'Mute video'}
        onPress={() => setMuted(!muted)}
      >
        {muted ? 'Unmute' : 'Mute'}
      </Button>
    </Stack>
  );
}

const Note = ({ text }: { text: string }) => (
  <ThemedText variant="bodySmall" tone="muted" accessibilityLiveRegion="polite">
    {text}
  </ThemedText>
);

const styles = StyleSheet.create({ picture: { width: '100%', aspectRatio: 16 / 9, backgroundColor: '#000000' } });
