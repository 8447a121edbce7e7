/*
 * Draws a marketplace's picture in a 96 by 96 coordinate space, scaled to `size`. The shadow comes
 * first, so the drawing lies over it. An unknown `kind` leaves just the shadow, and screen readers
 * skip the whole picture.
 */
import { lookUp } from '@marevo/ui';
import { memo } from 'react';
import { View } from 'react-native';
import Svg, { Ellipse } from 'react-native-svg';
import { PAINTS } from './paints';
import { VERTICAL_DRAWINGS } from './verticalDrawings';

interface HomeVerticalArtProps {
  /** The key of a marketplace. */
  kind: string;
  size: number;
}

/** The drawing of a marketplace, for a white background. */
export const HomeVerticalArt = memo(function HomeVerticalArt({ kind, size }: HomeVerticalArtProps) {
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants">
      <Svg width={size} height={size} viewBox="0 0 96 96">
        <Ellipse cx={48} cy={85} rx={33} ry={4} fill={PAINTS.navy} fillOpacity={0.09} />
        {lookUp(VERTICAL_DRAWINGS, kind)?.()}
      </Svg>
    </View>
  );
});
