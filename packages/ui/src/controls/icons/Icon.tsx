import { memo, useState } from 'react';
import { Image, type ImageRequireSource, View } from 'react-native';
import { useTheme } from '../../theme/ThemeProvider';
import { useLazyPart } from '../useLazyPart';
import type { GlyphProps } from './iconGlyphs';
import { ICON_IMAGES } from './iconImages';
import { ICON_NAMES, type IconName } from './iconNames';

/**
 * Pictures appear for all names or for none, so that icons side by side look alike.
 * @public
 */
export const ICON_PICTURES_COMPLETE = ICON_NAMES.every((name) => Object.hasOwn(ICON_IMAGES, name));

interface IconProps {
  name: IconName;
  size?: number;
  color?: string;
  /** Line width of the glyph, in 24ths of the size; a picture has its own. */
  strokeWidth?: number;
  /** Fills the inside, as for a star that is given. */
  fill?: string;
  /** Without it the icon is decoration, which screen readers pass over. */
  accessibilityLabel?: string;
  testID?: string;
}

/** An icon in a square of its size: its picture, or its glyph when it is filled or the picture cannot be loaded. */
export const Icon = memo(function Icon(props: IconProps) {
  const { name, size = 20, color, strokeWidth = 2, fill, accessibilityLabel, testID } = props;
  const { text } = useTheme();
  const [failed, setFailed] = useState<ImageRequireSource>();
  const box = { width: size, height: size };
  const known = Object.hasOwn(ICON_IMAGES, name);
  const picture = !fill && known && ICON_PICTURES_COMPLETE ? ICON_IMAGES[name]() : undefined;

  return (
    <View testID={testID} style={box} {...(accessibilityLabel ? { ...spoken, accessibilityLabel } : silent)}>
      {!picture || picture === failed ? (
        <Glyph
          name={known ? name : 'tag'}
          size={size}
          color={color ?? text}
          strokeWidth={strokeWidth}
          fill={fill || 'none'}
        />
      ) : (
        <Image
          testID={testID && `${testID}-picture`}
          source={picture}
          defaultSource={picture} // stands there from the first frame, while `source` is still being read
          tintColor={color ?? text}
          resizeMode="contain"
          accessibilityIgnoresInvertColors
          onError={() => setFailed(picture)}
          style={box}
        />
      )}
    </View>
  );
});

// Pictures do for most icons, so the drawings and their library come in with the first one that needs them.
const loadGlyphs = async () => (await import('./iconGlyphs')).ICON_GLYPHS;

function Glyph({ name, ...look }: { name: IconName } & GlyphProps) {
  const Drawing = useLazyPart(loadGlyphs).part?.[name]();
  return Drawing && <Drawing {...look} />;
}

const spoken = { accessible: true, accessibilityRole: 'image', importantForAccessibility: 'yes' } as const;
const silent = { accessible: false, 'aria-hidden': true } as const;
