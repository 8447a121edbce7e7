/*
 * Holds one SVG drawing for each marketplace key, as functions that build the shapes anew when
 * called. They return bare fragments without an Svg around them, so the caller must supply one
 * whose view box is 96 by 96. Later shapes cover earlier ones, so the order inside a drawing
 * matters. The Record type makes a new key in the contract a type error until it has a drawing.
 */
import type { ReactElement } from 'react';
import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { PAINTS } from './paints';

const { teal, navy, coral, white, orange, yellow, amber, bun, patty, leaf, leafDark, brick, roof, wall, glass } =
  PAINTS;

/**
 * For open strokes. Without fill "none", SVG would fill the area inside a curve with black.
 */
const line = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/**
 * The group turns the small bag and its handle together, by 9 degrees around a point near the
 * bag's middle.
 */
const bags = () => (
  <>
    <Path d="M17 35h38l4 42a5 5 0 0 1-5 5H18a5 5 0 0 1-5-5z" fill={teal} />
    <Path d="M26 43V30a10 10 0 0 1 20 0v13" stroke={navy} strokeWidth={3.5} {...line} />
    <G transform="rotate(9 66 64)">
      <Path d="M49 50h31l2 28a4 4 0 0 1-4 4H51a4 4 0 0 1-4-4z" fill={orange} />
      <Path d="M57 57V46a7.5 7.5 0 0 1 15 0v11" stroke={navy} strokeWidth={3} {...line} />
    </G>
  </>
);

/**
 * Built from the bottom up. The patty ends at 56 + 13 = 69, two units below the top of the bun at
 * 67, so no gap shows between them.
 */
const burger = () => (
  <>
    <Rect x={16} y={67} width={64} height={15} rx={7} fill={bun} />
    <Rect x={13} y={56} width={70} height={13} rx={6.5} fill={patty} />
    <Path d="M16 50h64l-13 8-8 7-9-7z" fill={yellow} />
    <Path d="M11 45h74c2 6-5 9-9 5-4 6-11 6-15 0-4 6-11 6-15 0-4 6-11 6-15 0-4 5-13 5-20-5z" fill={leaf} />
    <Path d="M14 45c0-18 15-29 34-29s34 11 34 29z" fill={bun} />
    <Path d="M33 30l4-2M47 25h4M61 30l4 2M41 36h4M54 36l4 1" stroke={wall} strokeWidth={2.5} {...line} />
  </>
);

/**
 * The navy bar starts at 77 and the orange shape ends at 79, so the overlap hides the seam.
 */
const clothes = () => (
  <>
    <Path d="M23 17l9-3c2 7 13 7 15 0l9 3 14 14-9 9-6-5v33H24V35l-6 5-9-9z" fill={teal} />
    <Path d="M51 43h19v17c4 5 18 4 18 16v3H51z" fill={orange} />
    <Path d="M62 50h8M62 56h8M65 62l7-2" stroke={white} strokeWidth={2.5} {...line} />
    <Rect x={49} y={77} width={41} height={7} rx={3} fill={navy} />
  </>
);

/**
 * The capsule spans 52 to 88, and the pale path starts at its middle, 70, with the same radius of
 * 8.5, so it covers exactly the right half. The white cross leaves out the shared line style and
 * so keeps square ends.
 */
const medicine = () => (
  <>
    <Rect x={18} y={28} width={42} height={55} rx={9} fill={glass} />
    <Rect x={22} y={14} width={34} height={14} rx={4} fill={navy} />
    <Rect x={18} y={41} width={42} height={29} fill={teal} />
    <Path d="M39 46v19M29.5 55.5h19" stroke={white} strokeWidth={6} fill="none" />
    <G transform="rotate(-38 70 70)">
      <Rect x={52} y={62} width={36} height={17} rx={8.5} fill={coral} />
      <Path d="M70 62h9.5a8.5 8.5 0 0 1 0 17H70z" fill={wall} />
    </G>
  </>
);

/**
 * The leaves come last, to cover the lower cob. They mirror each other around x = 48, so a change
 * to one needs its counterpart: 20 on the left is 76 on the right.
 */
const maize = () => (
  <>
    <Ellipse cx={48} cy={42} rx={15} ry={30} fill={yellow} />
    <Path
      d="M42 16v52M48 13v58M54 16v52M35 28h26M33 36h30M33 44h30M33 52h30M35 60h26"
      stroke={amber}
      strokeWidth={1.5}
      {...line}
    />
    <Path d="M48 84C24 82 14 60 20 36c14 8 27 24 28 48z" fill={leaf} />
    <Path d="M48 84c24-2 34-24 28-48-14 8-27 24-28 48z" fill={leafDark} />
  </>
);

/**
 * The amber brim is drawn last, from 48 to 57, over the lower edge of the dome at 50 and the top
 * of the bricks at 54.
 */
const hardHat = () => (
  <>
    <Rect x={14} y={54} width={68} height={29} rx={2} fill={brick} />
    <Path
      d="M14 63.5h68M14 73h68M31 63.5V73M54 63.5V73M74 63.5V73M42 73v10M65 73v10M23 73v10"
      stroke={wall}
      strokeWidth={2}
    />
    <Path d="M21 50c0-19 12-31 27-31s27 12 27 31z" fill={yellow} />
    <Path d="M43 16h10v26H43z" fill={amber} />
    <Rect x={14} y={48} width={68} height={9} rx={4.5} fill={amber} />
  </>
);

/**
 * The wheels come first, so that the body, which reaches down to 73, hides their upper part and
 * leaves 11 of 18 units in view.
 */
const car = () => (
  <>
    <Rect x={17} y={66} width={14} height={18} rx={4} fill={navy} />
    <Rect x={65} y={66} width={14} height={18} rx={4} fill={navy} />
    <Path
      d="M22 44l7-17c2-5 5-7 10-7h18c5 0 8 2 10 7l7 17c6 1 9 4 9 10v15a4 4 0 0 1-4 4H17a4 4 0 0 1-4-4V54c0-6 3-9 9-10z"
      fill={teal}
    />
    <Path d="M30 43l5-13c1-2 2-3 5-3h16c3 0 4 1 5 3l5 13z" fill={glass} />
    <Circle cx={25} cy={56} r={5.5} fill={yellow} />
    <Circle cx={71} cy={56} r={5.5} fill={yellow} />
    <Rect x={37} y={54} width={22} height={7} rx={3.5} fill={navy} />
  </>
);

/**
 * The pale triangle has its tip at (44, 26), where the underside of the roof meets. The ground
 * strip starts at 80 and covers the last unit of wall, door and trunk, which all end at 81.
 */
const house = () => (
  <>
    <Rect x={79} y={64} width={4} height={17} fill={patty} />
    <Circle cx={81} cy={58} r={10} fill={leaf} />
    <Rect x={20} y={42} width={48} height={39} fill={wall} />
    <Path d="M10 46l34-29 34 29-4 5-30-25-30 25z" fill={roof} />
    <Path d="M20 46l24-20 24 20z" fill={wall} />
    <Path d="M27 81V61a3 3 0 0 1 3-3h9a3 3 0 0 1 3 3v20z" fill={navy} />
    <Rect x={49} y={55} width={13} height={12} rx={2} fill={glass} stroke={navy} strokeWidth={2} />
    <Rect x={6} y={80} width={84} height={4} rx={2} fill={leafDark} />
  </>
);

/** Each in a box of 96 by 96. */
export const VERTICAL_DRAWINGS: Record<ConsumerVerticalKey, () => ReactElement> = {
  SHOP: bags,
  EATS: burger,
  MARKET: clothes,
  HEALTH: medicine,
  FARM: maize,
  BUILD: hardHat,
  MOTORS: car,
  PROPERTY: house,
};
