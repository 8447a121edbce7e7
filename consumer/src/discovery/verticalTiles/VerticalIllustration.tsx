/*
 * Draws a marketplace by its key in one of three ways: as an icon, else as a picture, else as an
 * empty box of the picture's size, so that a key without art leaves the layout as it was.
 */
import { Icon, type IconName, lookUp, useTheme } from '@marevo/ui';
import { Image, View } from 'react-native';
import { VERTICAL_ART } from '../verticalPictures';

const ICONS: Record<string, IconName> = { BUILD: 'category-tools', HEALTH: 'category-health', FARM: 'category-agro' };

interface VerticalIllustrationProps {
  /** The key of a marketplace. */
  kind: string;
  size?: number;
}

/** The picture of a marketplace for any background. */
export function VerticalIllustration({ kind, size = 84 }: VerticalIllustrationProps) {
  const theme = useTheme();
  const icon = lookUp(ICONS, kind);
  // A key that has an icon never reaches the art below. With the default size of 84 the icon gets
  // 67.2, the same as the height of a picture.
  if (icon) return <Icon name={icon} size={size * 0.8} color={theme.text} />;

  const place = { width: size, height: size * 0.8 };
  const art = lookUp(VERTICAL_ART, kind);
  if (!art) return <View style={place} />;
  return (
    <Image
      aria-hidden
      importantForAccessibility="no"
      testID={`vertical-art-${kind}`}
      source={art()}
      resizeMode="contain"
      resizeMethod="resize"
      style={place}
    />
  );
}
