// What no emoji shows, drawn on 100 × 100, and emoji in other colours. After a change: npm run thumbnails.

/** Light falls from the left on each part. */
export const LIGHT = `<linearGradient id="light" y2="0.5">
  <stop stop-color="#fff" stop-opacity="0.35"/><stop offset="0.45" stop-color="#fff" stop-opacity="0"/>
  <stop offset="1" stop-color="#1b2a41" stop-opacity="0.32"/>
</linearGradient>`;

/**
 * Draws the same figure twice: in its colour, then with the gradient of `LIGHT` on top. `figure`
 * is a tag without its brackets, such as `circle cx="50" cy="50" r="7"`. The gradient is found by
 * its id, so `LIGHT` must stand in the same SVG as the shape. It spans each figure by itself,
 * which is why every part has its own bright left and dark right side.
 */
const lit = (figure, color) => `<${figure} fill="${color}"/><${figure} fill="url(#light)"/>`;
const form = (path, color) => lit(`path d="${path}"`, color);
/**
 * `x` and `y` are the top left corner, and `round` is the radius of all four corners. The track of
 * `excavator` is 18 high with a radius of 9, so its ends become half circles.
 */
const box = (x, y, width, height, color, round = 2) =>
  lit(`rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}"`, color);
/**
 * Here and in `oval`, `x` and `y` are the centre, not the corner as in `box`.
 */
const disc = (x, y, radius, color) => lit(`circle cx="${x}" cy="${y}" r="${radius}"`, color);
const oval = (x, y, rx, ry, color) => lit(`ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}"`, color);
/**
 * A stroke without filling and without light. Its round ends reach half the width beyond the path:
 * `M27 20h46` with width 2 runs from 26 to 74. Leave that much room at the border of the picture.
 * One path may hold several strokes, each beginning with its own M.
 */
const line = (path, color, width) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
/**
 * Turns a drawing around the middle of the picture, clockwise if `degrees` is positive; its light
 * turns along. The red cap in `canister` is centred at 52, 16 and, turned by -45, lands near 27,
 * 25, on the slanted shoulder.
 */
const turned = (degrees, drawing) => `<g transform="rotate(${degrees} 50 50)">${drawing}</g>`;
/**
 * Calls `draw` for each place and joins the results without a separator, since an array put
 * straight into a template would bring commas into the SVG. Later places are drawn over earlier
 * ones.
 */
const each = (places, draw) => places.map(([x, y], index) => draw(x, y, index)).join('');
/** Places in rows, from the top left. */
const grid = (columns, rows, [x, y], [right, down]) =>
  Array.from({ length: columns * rows }, (_, place) => [
    x + (place % columns) * right,
    y + Math.floor(place / columns) * down,
  ]);

/**
 * Colours that several shapes share. A change here reaches every shape that names the colour, and
 * also the phones, through `BRANDS` and `BACKS`.
 */
const [INK, STEEL, SILVER, WHITE, WOOD] = ['#252c37', '#8793a3', '#cbd3dc', '#f6f4f0', '#8a5630'];
const [RED, BLUE, GREEN, YELLOW, ORANGE] = ['#dd3f2d', '#2f7fd6', '#2f9e62', '#f5b301', '#ee7a1c'];

/**
 * A white packet on which only the band changes its colour. The band is drawn last and is slightly
 * wider than the packet between 40 and 68, so that no white is left at its sides.
 */
const packet = (band) =>
  `${form('M24 12h52l-2 10q6 34 2 66q-1 6-7 6H31q-6 0-7-6q-4-32 2-66z', WHITE)}
  ${line('M27 20h46', '#c9c3b8', 2)}${form('M23 40q27 6 54 0q1 14 1 28q-28 6-56 0q0-14 1-28z', band)}`;

/**
 * The order matters: the string covers the seam between the body and the tied top, and the band
 * lies over the body. `sackRed` and `cementBag` have the same band and differ only in `cloth`.
 */
const sack = (band, cloth = '#e3cfa4') =>
  `${form('M25 24q25 7 50 0q16 32 7 66q-32 8-64 0q-9-34 7-66z', cloth)}${form('M20 8q30 8 60 0l-6 18q-24 6-48 0z', cloth)}
  ${line('M26 25q24 6 48 0', '#8f6a35', 4)}${form('M17 50q33 7 66 0q2 10 1 20q-34 7-68 0q-1-10 1-20z', band)}`;

/**
 * All three arguments are colours. The label begins at 54, where the shoulders end and the sides
 * run straight from 24 to 76, so a plain rectangle fits the body exactly. The cap reaches down to
 * 20 and overlaps the neck, which begins at 18, so that no gap shows between them.
 */
const bottle = (body, label, cap) =>
  `${form('M40 18h20v12q16 8 16 24v34q0 8-8 8H32q-8 0-8-8V54q0-16 16-24z', body)}
  ${box(37, 4, 26, 16, cap, 3)}${form('M24 54h52v26H24z', label)}`;

/**
 * `label` is finished markup, not a colour as in `bottle`: `jerrycan` passes a cross of two
 * strokes, `oilCan` a field with a drop. It comes last and lies over the body. The patch in
 * `#fff9` is partly clear and lets the colour of the body through.
 */
const canister = (body, label) =>
  `${form('M16 36l18-20h42q8 0 8 8v64q0 8-8 8H24q-8 0-8-8z', body)}${box(50, 25, 24, 9, '#fff9', 4)}
  ${turned(-45, box(42, 10, 20, 12, RED, 3))}${label}`;

/**
 * A box seen from the front, with its top and its right side. The three faces share their corners,
 * such as 80, 32, so a new width or height must be changed in all of them. `color` fills both the
 * stripe and the cross; the cross ends at 68, above the stripe, which begins at 74.
 */
const medicine = (color) =>
  `${form('M10 32l10-12h70l-10 12z', SILVER)}${form('M80 32l10-12v54L80 88z', '#b5bfca')}${box(10, 32, 70, 56, WHITE, 1)}
  ${box(10, 74, 70, 14, color, 1)}<path d="M40 38h10v10h10v10H50v10H40V58H30V48h10z" fill="${color}"/>`;

/** A phone: its back has the colour in which it is sold, and its screen the colour of its brand. */
const phone = (back, screen) =>
  `${box(8, 6, 46, 84, back, 9)}${box(12, 11, 18, 28, '#0003', 7)}${disc(21, 18, 5.5, '#56606e')}${disc(21, 31, 5.5, '#56606e')}
  ${box(42, 12, 50, 86, INK, 9)}<rect x="45.500" y="15.500" width="43" height="79" rx="6" fill="${screen}"/>
  <path d="M45.500 66q22-26 43-10v32q0 6-6 6h-31q-6 0-6-6z" fill="#fff" opacity="0.3"/>
  ${line('M61 21h12', INK, 4)}${each(grid(4, 1, [52, 87], [10, 0]), (x, y) => `<circle cx="${x}" cy="${y}" r="3" fill="#fff"/>`)}`;

/**
 * The key becomes the first half of a name in `PHONES`, and the colour fills the screen. `SHAPES`
 * takes these names over, so renaming a brand renames three shapes, and the tables of pictures
 * that use them must follow.
 */
const BRANDS = { kirabo: '#ff7a4d', nalubaale: '#18a7a0', simba: YELLOW, tembo: '#7658d8', zuri: '#e0559b' };
/**
 * The key becomes the second half of the name. Five brands in three colours make 15 phones; one
 * more colour here would add five.
 */
const BACKS = { black: INK, blue: BLUE, gold: '#dcb768' };

/** A phone of each brand in each colour, such as "kirabo-gold". */
export const PHONES = Object.fromEntries(
  Object.entries(BRANDS).flatMap(([brand, screen]) =>
    Object.entries(BACKS).map(([color, back]) => [`${brand}-${color}`, phone(back, screen)]),
  ),
);

/**
 * Two cubes side by side and a third on top, which comes last because it overlaps them: it reaches
 * from 22 to 55, and the lower ones begin at 52. For each cube, the whole outline is filled with
 * the darkest tone, then the left face and the top are laid over it, and what stays visible is the
 * right face. These tones do the shading, so the cubes need no `LIGHT`.
 */
const cubes = each(
  [
    [34, 52],
    [66, 52],
    [50, 22],
  ],
  (
    x,
    y,
  ) => `<path d="M${x} ${y}l16 8v17l-16 8l-16-8v-17z" fill="#a9c3dc"/><path d="M${x} ${y + 16}v17l-16-8v-17z" fill="#dcebf7"/>
    <path d="M${x} ${y}l16 8l-16 8l-16-8z" fill="#fff"/>`,
);

/**
 * The stroke at 34 parts the two doors, and each has a handle on the left: one ends at 27, above
 * the gap, the other begins at 42, below it. Move them together with the gap.
 */
const refrigerator = `${box(24, 3, 52, 92, '#e6ebf0', 6)}${line('M25 34h50', '#97a3b0', 2.5)}
  ${line('M33 18v9M33 42v18', '#66727f', 4)}${line('M32 96h4M64 96h4', INK, 4)}`;

/**
 * Tyre, rim and hub, from the largest to the smallest, since each covers the middle of the one
 * before. Rim and hub follow the radius: 15, as in `wheelbarrow`, gives 9.3 and 2.7.
 */
const wheel = (x, y, radius) =>
  `${disc(x, y, radius, INK)}${disc(x, y, radius * 0.62, SILVER)}${disc(x, y, radius * 0.18, INK)}`;

/**
 * The places are angles here: the first number turns the blade, the second is not used. One blade
 * is drawn upwards from 50, 36 and turned around that point, which is also the middle of the ring
 * and the hub in `fan`. `turned` would not do, as it turns around 50, 50.
 */
const blades = each(
  [
    [0, 0],
    [120, 0],
    [240, 0],
  ],
  (angle) => `<path d="M50 36q-16-20 2-26q16 6-2 26" fill="${BLUE}" transform="rotate(${angle} 50 36)"/>`,
);

/** Each shape, by the name that the tables of pictures use. */
export const SHAPES = {
  packetBlue: packet(BLUE),
  packetBrown: packet(WOOD),
  packetGreen: packet(GREEN),
  packetPink: packet('#ea6c9c'),
  packetRed: packet(RED),
  packetYellow: packet(YELLOW),
  sackBlack: sack(INK, '#b98f5c'),
  sackBlue: sack(BLUE, WHITE),
  sackGreen: sack(GREEN),
  sackRed: sack(RED),
  cementBag: sack(RED, '#c2c5c8'),
  cubes,
  oilBottle: bottle('#f2b92c', WHITE, RED),
  waterBottle: bottle('#a9d8f5', BLUE, BLUE),
  colaBottle: bottle('#4a2018', RED, RED),
  syrupBottle: bottle('#7a3f1d', WHITE, INK),
  greenBottle: bottle(GREEN, WHITE, YELLOW),
  jerrycan: canister(YELLOW, line('M32 48l36 36M68 48L32 84', '#c58a00', 6)),
  oilCan: canister(INK, `${box(16, 48, 68, 28, YELLOW)}<path d="M50 50q18 22 0 23q-18-1 0-23" fill="${INK}"/>`),
  medicineRed: medicine(RED),
  medicineGreen: medicine(GREEN),

  soapBars: `${form('M6 62l22-16l66 14l-20 18z', '#7fb5ee')}${form('M6 62l68 16v18L6 80z', BLUE)}${form('M74 78l20-18v18L74 96z', '#1d5fae')}
    ${form('M14 26l22-16l56 12l-20 18z', '#7fb5ee')}${form('M14 26l58 14v18L14 44z', BLUE)}${form('M72 40l20-18v18L72 58z', '#1d5fae')}`,
  toothpaste: turned(
    -35,
    `${form('M2 30h68l10 10v20L70 70H2z', WHITE)}${form('M12 30h16v40H12z', BLUE)}${line('M36 44h28M36 56h20', RED, 7)}${box(80, 39, 16, 22, RED, 3)}`,
  ),
  nappy: `${form('M6 22q44 10 88 0l-2 22q-22 4-26 24q-4 14-16 14t-16-14Q30 48 8 44z', '#fff')}${line('M34 68Q30 48 8 44M66 68q4-20 26-24', '#9fc6ea', 3)}
    ${form('M6 22l16 3v13L7 36z', '#6db6f2')}${form('M94 22l-16 3v13l15-2z', '#6db6f2')}${disc(50, 44, 7, YELLOW)}`,
  eggTray: `${each(grid(5, 3, [18, 32], [16, 15]), (x, y) => oval(x, y, 8.5, 12, y % 2 ? '#e9b988' : '#f3d3ad'))}
    ${form('M4 64q8 8 92 0l-8 24H12z', '#97a1ad')}${line('M22 76v8M41 78v8M59 78v8M78 76v8', '#717c89', 5)}`,
  basin: `${form('M4 38h92L80 82q-30 10-60 0z', RED)}${oval(50, 38, 46, 13, '#f06a58')}${oval(50, 40, 38, 9, '#a82517')}`,
  saucepan: `${line('M14 52H4v12h10M86 52h10v12H86', INK, 6)}${form('M12 44h76v38q0 10-10 10H22q-10 0-10-10z', SILVER)}
    ${form('M8 44q42-40 84 0z', '#dfe5eb')}${box(8, 42, 84, 6, STEEL, 3)}${disc(50, 18, 7, INK)}`,
  charcoalStove: `${form('M28 62h44l10 34H18z', '#b0532a')}${form('M10 30h80L74 66H26z', '#c96a3a')}${box(38, 74, 24, 16, INK, 3)}
    ${oval(50, 30, 40, 11, INK)}${each(grid(5, 1, [24, 27], [13, 0]), (x, y, index) => disc(x, y, 8, index % 2 ? ORANGE : '#4a4f57'))}`,
  gasCylinder: `${line('M34 24V8h32v16', ORANGE, 7)}${box(44, 12, 12, 14, STEEL)}${form('M20 40q0-18 18-18h24q18 0 18 18v40q0 14-14 14H34q-14 0-14-14z', ORANGE)}
    ${form('M20 50h60v18H20z', WHITE)}`,
  flask: `${line('M66 44h12q8 0 8 8v20q0 8-8 8H66', INK, 7)}${box(26, 26, 44, 70, RED, 8)}${box(26, 54, 44, 16, WHITE)}
    ${box(34, 20, 28, 8, INK)}${box(30, 3, 36, 20, SILVER, 6)}`,
  spoonAndFork: `${line('M30 44v50M72 52v42', STEEL, 8)}${oval(30, 25, 14, 21, SILVER)}
    ${form('M57 4h6v24h6V4h6v24h6V4h6v34q0 16-15 18q-15-2-15-18z', SILVER)}`,

  ...PHONES,
  androidPhone: phone(INK, GREEN),
  keypadPhone: `${box(28, 2, 44, 96, INK, 10)}${box(34, 11, 32, 27, '#97e3ac', 2)}${box(42, 43, 16, 8, STEEL, 4)}
    ${each(grid(3, 4, [35, 56], [11, 9]), (x, y) => `<rect x="${x}" y="${y}" width="8" height="6" rx="2" fill="#fff"/>`)}`,
  tablet: `${box(2, 16, 96, 68, INK, 8)}<rect x="8" y="22" width="84" height="56" rx="3" fill="#3d94e6"/>
    ${each(grid(4, 2, [18, 31], [18, 20]), (x, y, index) => box(x, y, 11, 11, [YELLOW, WHITE, RED, GREEN][(index * 3) % 4], 3))}`,
  chalk: `${box(2, 6, 96, 70, WOOD, 4)}${box(9, 13, 82, 56, '#2b5d4a', 1)}${line('M20 52l9-26l9 26M23 43h12M50 26v26M50 26q14 1 0 12q17 1 0 14', '#fff', 4)}
    ${turned(-30, `${box(40, 64, 52, 14, WHITE, 4)}${box(28, 84, 52, 14, WHITE, 4)}`)}`,
  television: `${line('M28 74l-8 14M72 74l8 14', INK, 5)}${box(2, 12, 96, 64, INK, 4)}<path d="M7 17h86v54H7z" fill="#58b4ee"/>
    <path d="M7 56q18-26 36-8q20-26 50 6v17H7z" fill="${GREEN}"/><circle cx="76" cy="30" r="7" fill="#ffe27a"/>`,
  fridge: refrigerator,
  iron: `${line('M34 40q0-20 18-20h16q14 0 16 18', INK, 9)}${form('M6 76q4-38 46-38h34q6 0 7 8l4 30z', BLUE)}${form('M2 76h96v9H4z', SILVER)}
    ${disc(64, 57, 8, WHITE)}`,
  fan: `<circle cx="50" cy="36" r="32" fill="#fff8"/>${blades}${line('M50 4a32 32 0 1 1-.1 0zM50 70v22', '#66727f', 4)}${disc(50, 36, 6, INK)}${oval(50, 93, 22, 5, INK)}`,
  kettle: `${line('M72 32q22 4 14 40', INK, 8)}${form('M30 24h38l12 62H20z', SILVER)}${form('M28 36L8 26l12 30z', SILVER)}${box(16, 84, 68, 10, INK, 4)}
    ${form('M30 24q19-18 38 0z', INK)}${box(46, 46, 9, 28, '#6db6f2', 4)}`,
  cooker: `${box(12, 26, 76, 70, '#e6ebf0', 4)}${box(20, 52, 60, 36, INK, 4)}${line('M26 58h48', SILVER, 4)}
    ${each(grid(4, 1, [24, 40], [17, 0]), (x, y) => disc(x, y, 5, INK))}${line('M16 24h68', INK, 5)}
    ${each(grid(2, 1, [32, 22], [36, 0]), (x, y) => `<path d="M${x - 12} ${y}q2-12 6-8q2-16 6-8q4-8 6 8q4-4 6 8z" fill="#2f8cf0"/>`)}`,
  sewingMachine: `${box(4, 80, 92, 14, WOOD, 3)}${form('M16 80V34q0-14 14-14h54v18q0 12-2 18H68V46H40q-4 0-4 6v28z', INK)}${disc(88, 32, 10, STEEL)}
    ${line('M75 56v22', SILVER, 4)}${line('M30 30h34', YELLOW, 4)}${box(44, 8, 10, 12, RED, 2)}`,
  generator: `${box(8, 22, 84, 62, RED, 6)}${box(16, 8, 68, 18, INK, 5)}${box(44, 3, 14, 7, STEEL)}${disc(30, 54, 15, INK)}${disc(30, 54, 6, SILVER)}
    ${each(grid(2, 1, [54, 36], [17, 0]), (x, y) => `${box(x, y, 13, 13, WHITE, 3)}${line(`M${x + 4} ${y + 5}v3M${x + 9} ${y + 5}v3`, INK, 2)}`)}
    ${line('M56 62h26M56 70h26', INK, 4)}${line('M4 16v74h92V16', INK, 5)}`,

  blackShoe: `${form('M8 26q14 8 30 2q16 28 44 32q14 4 14 18H6q-4-28 2-52z', '#30343b')}${form('M5 78h91v8H40l-4-3v6H6z', '#0d0f12')}
    ${line('M42 38l10-6M49 46l9-7M57 52l8-7', SILVER, 3)}`,
  kanzu: `${form('M38 4h24l22 14-7 20-12-5 9 63H26l9-63-12 5-7-20z', WHITE)}${line('M40 5q10 14 20 0M50 13v26', '#a32d2d', 4)}`,
  helmet: `${form('M8 62Q6 12 54 12q40 2 40 46v16q0 12-12 12H36q-22 0-28-24z', RED)}${form('M50 36q30-4 44 4v22q-16 6-40 4q-12-14-4-30z', INK)}
    ${line('M58 44q14-4 26 0', '#8fb7de', 4)}`,
  pram: `${line('M74 50l20-24M30 70l30 14M62 70L34 84', INK, 5)}${form('M8 46h70q0 30-28 30H36Q8 76 8 46z', BLUE)}${form('M8 46Q8 10 44 8v38z', '#1d5fae')}
    ${line('M44 46L20 20M44 46L9 38', '#6db6f2', 2)}${wheel(28, 86, 11)}${wheel(66, 86, 11)}`,
  mattress: `${form('M2 52l28-24h68L74 52z', '#f1f6fb')}${form('M2 52h72v24H2z', '#5f9fe4')}${form('M74 52l24-24v24L74 76z', '#3b74b8')}
    ${line('M4 64h68l24-24', '#fff', 4)}${line('M26 42h60M40 34l-14 16M62 34L48 50M82 34L68 50', '#b9cde2', 2)}`,
  deckerBed: `${box(8, 26, 84, 13, BLUE)}${box(8, 68, 84, 13, BLUE)}${box(12, 18, 24, 10, WHITE, 4)}${box(12, 60, 24, 10, WHITE, 4)}
    ${line('M6 6v90M94 6v90M6 40h88M6 82h88M70 40v42M84 40v42M70 50h14M70 60h14M70 70h14', '#4b5563', 5)}`,
  diningTable: `${line('M18 46v44M82 46v44M34 46v30M66 46v30', WOOD, 7)}${form('M16 26h68l14 20H2z', '#b5763f')}${box(2, 45, 96, 8, WOOD)}
    ${oval(34, 35, 11, 4, WHITE)}${oval(66, 35, 11, 4, WHITE)}`,
  desk: `${box(8, 36, 8, 58, WOOD)}${box(54, 36, 38, 50, '#a96c3a')}${line('M88 86v8M58 86v8', WOOD, 6)}${box(2, 28, 96, 10, '#b5763f')}
    ${line('M55 61h36', '#6d4322', 2)}${line('M68 49h10M68 73h10', YELLOW, 4)}`,

  ironSheets: each(grid(1, 3, [2, 84], [0, -20]), (x, y) => {
    // Six parallel strokes, 11 apart. For the lowest sheet, at 2, 84, they start at 11, 22 and so
    // on up to 66, all at 85. Each goes 24 right and 28 up, nearly along the slanted side of the
    // sheet, which goes 26 right and 30 up, so they end just inside its far edge.
    const waves = grid(6, 1, [x + 9, y + 1], [11, 0]).map(([left, top]) => `M${left} ${top}l24-28`);
    // The sheets lie at 84, 64 and 44, the lowest first. Each is 30 deep but only 20 above the one
    // before, so it covers the back of that one. `v5` gives the front edge its thickness.
    return `${form(`M${x} ${y}l26-30h70l-26 30v5H${x}z`, SILVER)}${line(waves.join(''), '#96a2af', 2.5)}`;
  }),
  nails: turned(
    20,
    each(
      grid(3, 1, [18, 4], [32, 6]),
      (x, y) => `${form(`M${x - 4} ${y}h8v66l-4 14l-4-14z`, STEEL)}${oval(x, y, 13, 5, SILVER)}`,
    ),
  ),
  doorLock: `${box(18, 4, 32, 92, SILVER, 7)}${disc(34, 34, 12, '#b98a2f')}${line('M34 34h54', '#b98a2f', 13)}${line('M34 31h53', '#ecc974', 4)}
    ${disc(34, 68, 7, INK)}${form('M31 68h6l3 16H28z', INK)}`,
  sand: `${form('M2 86q22-8 34-40q12-26 26 0q14 32 36 40q-48 12-96 0z', '#dcb56f')}
    ${each(grid(5, 2, [28, 70], [11, 10]), (x, y, index) => `<circle cx="${x + (index % 2) * 4}" cy="${y}" r="1.600" fill="#a67f3d"/>`)}`,
  wheelbarrow: `${line('M24 76l14-22M40 58l38 0M58 58l12 32M70 58L98 36', '#4b5563', 5)}${form('M12 24h68L66 60H34z', GREEN)}${line('M12 24h68', '#1e7446', 4)}${wheel(22, 78, 15)}`,
  drill: `${line('M74 32h22', STEEL, 5)}${form('M64 22l14 5v10l-14 5z', INK)}${form('M8 18h56v28H44l4 34H24l4-34H8q-6-14 0-28z', YELLOW)}${box(18, 78, 36, 16, INK, 4)}${line('M16 26v12M23 26v12', INK, 3)}`,
  panga: turned(
    -20,
    `${form('M2 38q34-16 66 8v14q-36-6-60 0q-8-8-6-22z', SILVER)}${form('M66 45h30q4 10-2 17H66z', WOOD)}${disc(74, 53, 2, SILVER)}${disc(86, 53, 2, SILVER)}`,
  ),
  hoe: `${line('M92 94L38 18', WOOD, 8)}${form('M46 12l-14 14Q8 32 2 58l26 12q2-22 16-32l10-14z', STEEL)}${disc(40, 20, 8, INK)}`,
  sprayer: `${line('M70 76q24 4 20-24L80 8', INK, 4)}${box(12, 18, 54, 74, BLUE, 12)}${box(28, 6, 22, 14, YELLOW, 3)}${line('M22 40h34M22 54h34', '#fff', 5)}${line('M80 8l-7-5', YELLOW, 7)}`,
  waterPump: `${box(10, 40, 50, 36, RED, 5)}${box(16, 22, 36, 18, INK, 5)}${disc(72, 58, 20, BLUE)}${disc(72, 58, 8, SILVER)}${box(66, 20, 12, 24, BLUE)}${box(62, 14, 20, 9, STEEL)}
    ${line('M6 82h88M16 78v10M84 78v10', INK, 5)}${line('M18 50h18M18 58h18M18 66h18', '#8f2417', 3)}`,
  tarpaulin: `${form('M26 20h70L74 82H2z', BLUE)}${form('M74 82H50l32-24z', '#a9cdf3')}
    ${each([...grid(4, 1, [32, 26], [18, 0]), ...grid(2, 1, [12, 76], [20, 0]), [21, 51], [86, 38]], (x, y) => disc(x, y, 3, WHITE))}`,
  brake: `${disc(46, 50, 44, '#b9c2cc')}${disc(46, 50, 24, '#7d8896')}${disc(46, 50, 9, INK)}
    ${each(grid(2, 2, [35, 39], [22, 22]), (x, y) => disc(x, y, 3, INK))}${form('M62 6q36 12 36 44t-36 44l-8-20q20-6 20-24T54 26z', RED)}`,
  tyre: `${disc(50, 50, 46, INK)}<circle cx="50" cy="50" r="43" fill="none" stroke="#4a5462" stroke-width="5" stroke-dasharray="5 4"/>
    ${disc(50, 50, 29, SILVER)}${line('M50 50V25M50 50l24-8M50 50l15 20M50 50L35 70M50 50l-24-8', '#5f6b79', 7)}${disc(50, 50, 8, INK)}`,
  excavator: `${box(6, 76, 58, 18, INK, 9)}${each(grid(3, 1, [17, 85], [18, 0]), (x, y) => disc(x, y, 5, STEEL))}${box(6, 52, 52, 22, YELLOW, 4)}
    ${form('M28 24h24l6 30H28z', YELLOW)}${form('M33 30h15l4 18H33z', '#9fd3f4')}${line('M54 58L70 18l18 32', '#d99a00', 8)}${form('M80 48l16 2q4 20-12 24-12-2-14-12z', '#4b5563')}`,
};

/** An emoji, which of its colours is replaced, and how much red, green and blue the new one has. */
export const RECOLOURED = {
  silverCar: ['🚗', 'red', [0.75, 0.78, 0.82]],
  whiteCar: ['🚗', 'red', [0.99, 0.99, 0.98]],
  blueCar: ['🚗', 'red', [0.1, 0.4, 0.95]],
  greyCar: ['🚗', 'red', [0.3, 0.33, 0.38]],
  brownSofa: ['🛋️', 'blue', [0.6, 0.3, 0.12]],
  whiteDress: ['👗', 'blue', [1, 0.97, 0.88]],
  blueShirt: ['👕', 'green', [0.1, 0.4, 1]],
  blueShorts: ['🩳', 'green', [0.1, 0.4, 1]],
  matooke: ['🍌', 'yellow', [0.4, 0.75, 0.15]],
  cassava: ['🍠', 'red', [0.6, 0.42, 0.28]],
  brownRice: ['🍚', 'red', [0.6, 0.38, 0.2]],
};
