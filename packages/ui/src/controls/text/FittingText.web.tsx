import { type ComponentProps, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FittingText as phone } from './FittingText';
import { ThemedText } from './ThemedText';

/** A browser does not shrink texts by itself, but it tells when a word is wider than the room for it. */
export const FittingText: typeof phone = (props) => <Fitted key={String(props.children)} {...props} />;

function Fitted({ style, ...rest }: ComponentProps<typeof ThemedText>) {
  const room = useRef<View>(null);
  const [fitting, setFitting] = useState<{ fontSize: number; lineHeight: number }>();
  const fit = () => {
    const { clientWidth, scrollWidth, firstElementChild } = room.current as unknown as HTMLElement;
    if (scrollWidth <= clientWidth || !firstElementChild) return;
    const { fontSize, lineHeight } = getComputedStyle(firstElementChild);
    const shrunk = (size: string) => (Number.parseFloat(size) * clientWidth) / scrollWidth;
    setFitting({ fontSize: shrunk(fontSize), lineHeight: shrunk(lineHeight) });
  };
  return (
    <View ref={room} onLayout={fit} style={styles.room}>
      {/* The font may arrive late: it changes the text, but not the room. */}
      <ThemedText onLayout={fit} style={[style, styles.text, fitting]} {...rest} />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flexShrink: 1, maxWidth: '100%' },
  // As wide as its longest word, even beyond the room: stretched, it would break the word.
  text: { alignSelf: 'flex-start' },
});
