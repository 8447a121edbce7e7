import { type ComponentProps, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { textStyle } from '../../theme/typeScale';
import type { FittingText as phone } from './FittingText';
import { ThemedText } from './ThemedText';

/** A browser does not shrink texts by itself, but it tells when a word is wider than the room for it. */
export const FittingText: typeof phone = (props) => <Fitted key={String(props.children)} {...props} />;

function Fitted({ variant = 'body', style, ...rest }: ComponentProps<typeof ThemedText>) {
  const room = useRef<View>(null);
  const [scale, setScale] = useState(1);
  const { fontSize = 0, lineHeight = 0 } = textStyle(variant);
  const fit = () => {
    const { clientWidth, scrollWidth } = room.current as unknown as HTMLElement;
    if (scrollWidth > clientWidth) setScale((scale * clientWidth) / scrollWidth);
  };
  return (
    <View ref={room} onLayout={fit} style={styles.room}>
      <ThemedText
        variant={variant}
        style={[style, styles.text, scale < 1 && { fontSize: fontSize * scale, lineHeight: lineHeight * scale }]}
        {...rest}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flexShrink: 1, maxWidth: '100%' },
  // As wide as its longest word, even beyond the room: stretched, it would break the word.
  text: { alignSelf: 'flex-start' },
});
