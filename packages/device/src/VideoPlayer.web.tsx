import { View } from 'react-native';

/** The browser's own player. */
export const VideoPlayer: typeof import('./VideoPlayer').VideoPlayer = ({
  url,
  muted,
  accessibilityLabel,
  onFail,
  style,
}) => (
  <View style={style}>
    <video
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
