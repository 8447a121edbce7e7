/*
 * Builds a round picture with a tinted disc as its fallback. One circle style, computed from the
 * size, goes to both, so they take up the same space. The disc derives its fill from the theme,
 * then a foreground to suit that fill, and shows an icon or initials in it.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../controls/icons/Icon';
import { Text } from '../../controls/text/Text';
import { RemoteImage } from '../../media/RemoteImage';
import { accentOf } from '../../theme/accentOf';
import { useTheme } from '../../theme/ThemeProvider';
import { readableOn, tintBackground, tintForeground } from '../../theme/tints';
import { TYPE } from '../../theme/typeScale';
import { fileAddress } from '../photos/fileLinks';
import { AVATAR_KIND_ICON, type AvatarKind } from './avatarKind';

interface AvatarProps {
  name: string;
  kind?: AvatarKind;
  /**
   * Null or empty skips `fileAddress` and reaches `RemoteImage` unchanged.
   */
  imageUrl?: string | null;
  size?: number;
}

/** The face of a conversation: its picture, otherwise an icon or initials. */
export function Avatar({ name, kind = 'person', imageUrl, size = 44 }: AvatarProps) {
  const { neutralBg } = useTheme();
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <RemoteImage
      uri={imageUrl && fileAddress(imageUrl)}
      accessible
      accessibilityRole="image"
      accessibilityLabel={`${name}, profile picture`}
      style={[circle, { backgroundColor: neutralBg }]}
      fallback={<Disc name={name} kind={kind} size={size} circle={circle} />}
    />
  );
}

interface DiscProps {
  name: string;
  kind: AvatarKind;
  size: number;
  circle: { width: number; height: number; borderRadius: number };
}

function Disc({ name, kind, size, circle }: DiscProps) {
  const theme = useTheme();
  const tint = kind === 'support' ? theme.info : accentOf(theme);
  const fill = tintBackground(tint, theme, 20);
  // Depends on the finished fill, so `fill` has to be computed first.
  const color = readableOn(fill, tintForeground(tint, theme), theme);
  const initials = initialsOf(name);
  // The icon of the kind wins over initials. A kind without an icon shows the initials, and a
  // blank name, which has none, gets the profile icon so that the disc is never empty.
  const icon = AVATAR_KIND_ICON[kind] ?? (initials ? undefined : 'profile');
  // Text and icon scale with the disc: at size 44 the font is 16 with a line height of 20.8, and
  // the icon is 20. System font scaling is off for the initials because the disc does not grow
  // with them.
  const fontSize = Math.round(size * 0.36);
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.disc, circle, { backgroundColor: fill }]}
    >
      {icon ? (
        <Icon name={icon} size={Math.round(size * 0.46)} color={color} />
      ) : (
        <Text allowFontScaling={false} style={[TYPE.label, { fontSize, lineHeight: fontSize * 1.3, color }]}>
          {initials}
        </Text>
      )}
    </View>
  );
}

/** The first letters of the first and the last word of a name; the empty text for a blank name. */
export function initialsOf(name: string): string {
  // Trimming first keeps outer spaces from producing empty words. A blank name still yields one
  // empty word, which ends up as the empty text.
  const words = name.trim().split(/\s+/);
  // A single word is taken once, not as both first and last: "Bakery" gives "B", while "Blue
  // Harbour Foods" gives "BF". Spreading the word below splits it by code point, so a leading
  // emoji outside the basic plane is not cut into half a surrogate pair.
  const ends = words.length > 1 ? [words[0], words.at(-1)] : words;
  return ends
    .map((word = '') => [...word][0] ?? '')
    .join('')
    .toUpperCase();
}

const styles = StyleSheet.create({ disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } });
