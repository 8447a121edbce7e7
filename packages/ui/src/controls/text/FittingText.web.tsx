import { type ComponentProps, memo, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FittingText as phone } from './FittingText';
import { ThemedText } from './ThemedText';
import { unbroken } from './unbroken';

/** A browser does not shrink texts by itself, but it tells when a word is wider than the room for it. */
export const FittingText: typeof phone = memo((props) => <Fitted key={String(props.children)} {...props} />);

interface Size {
  width: number;
  fontSize: number;
  lineHeight: number;
}

function Fitted({ style, children, numberOfLines, ...rest }: ComponentProps<typeof ThemedText>) {
  const room = useRef<View>(null);
  const [available, setAvailable] = useState(0);
  // The size of the text without shrinking. Set once the text was too wide.
  const [full, setFull] = useState<Size>();
  const scale = full ? Math.min(1, available / full.width) : 1;
  // The browser may call the `fit` of an earlier drawing, when the text is shrunk by now.
  const drawn = useRef(scale);
  useLayoutEffect(() => {
    drawn.current = scale;
  }, [scale]);

  const fit = () => {
    const { clientWidth, firstElementChild: text } = room.current as unknown as HTMLElement;
    if (!(text instanceof HTMLElement)) return;
    setAvailable(clientWidth);
    if (text.offsetWidth <= clientWidth) return;
    const { fontSize, lineHeight } = getComputedStyle(text);
    setFull({
      width: text.offsetWidth / drawn.current,
      fontSize: Number.parseFloat(fontSize) / drawn.current,
      lineHeight: Number.parseFloat(lineHeight) / drawn.current,
    });
  };
  const isCentred = StyleSheet.flatten(style)?.textAlign === 'center';
  const fitting = full && { fontSize: full.fontSize * scale, lineHeight: full.lineHeight * scale };
  return (
    <View ref={room} onLayout={fit} style={styles.room}>
      {/* The font may arrive late: it changes the text, but not the room. */}
      <ThemedText onLayout={fit} style={[style, styles.text, isCentred && styles.centred, fitting]} {...rest}>
        {unbroken(children, numberOfLines === 1)}
      </ThemedText>
      {/* Asks for the full width, so that the text can grow again with the room. */}
      {full && <View style={[styles.claim, { width: full.width }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flexShrink: 1, maxWidth: '100%' },
  // As wide as its longest word, even beyond the room: stretched, it would break the word.
  text: { alignSelf: 'flex-start' },
  centred: { alignSelf: 'center' },
  claim: { height: 0, maxWidth: '100%' },
});
