import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type VideoPlayerProps = {
  url: string;
  muted: boolean;
  /** Pauses the video. After that, only the user can play it again. */
  paused: boolean;
  accessibilityLabel: string;
  /** Called if the video can't be played. */
  onFail: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The system's own player with its controls and full screen. It starts at once. */
export function VideoPlayer({ url, muted, paused, accessibilityLabel, onFail, style }: VideoPlayerProps) {
  const player = useVideoPlayer(url);

  useEffect(() => {
    player.muted = muted;
  }, [player, muted]);

  useEffect(() => player.play(), [player]);

  useEffect(() => {
    if (paused) player.pause();
  }, [player, paused]);

  useEffect(() => {
    const subscription = player.addListener('statusChange', ({ status }) => {
      if (status === 'error') onFail();
    });
    if (player.status === 'error') onFail();
    return () => subscription.remove();
  }, [player, onFail]);

  return (
    <View role="group" accessibilityLabel={accessibilityLabel} style={style}>
      <VideoView player={player} contentFit="contain" style={StyleSheet.absoluteFill} />
    </View>
  );
}
