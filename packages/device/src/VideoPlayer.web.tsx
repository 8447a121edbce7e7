import { useEffect, useRef } from 'react';
import { View } from 'react-native';

/** The browser's own player. */
export const VideoPlayer: typeof import('./VideoPlayer').VideoPlayer = ({
  url,
  muted,
  paused,
  accessibilityLabel,
  onFail,
  style,
}) => {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (paused) video.current?.pause();
  }, [paused]);
  return (
    <View style={style}>
      <video
        ref={video}
        src={url}
        muted={muted}
        autoPlay
        controls
        playsInline
        aria-label={accessibilityLabel}
        onError={onFail}
        style={{ width: '100%', height: '100%', objectFit: 'contain' }}
      />
    </View>
  );
};
