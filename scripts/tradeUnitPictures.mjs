// What goods are sold by, from a piece to a tonne, drawn on 200 × 152. After a change: npm run thumbnails.

const shadow = (x, width) => `<ellipse cx="${x}" cy="141" rx="${width / 2}" ry="7" fill="#1b2a41" opacity=".16"/>`;

/**
 * Draws an upright can with a label. `x` is its middle and `y` the centre of its top rim, not its
 * upper edge; all other measures follow from `width`. It reaches down to `y` + 1.41 × `width`: the
 * can of PIECE, with `y` 44 and `width` 66, ends at about 137, just above the middle of its shadow
 * at 141. To resize a can and keep its foot in place, change `y` along with `width`. It draws no
 * shadow itself, so a picture puts its shadow first and the can over it.
 */
const can = (x, y, width, color) => {
  // `height` is that of the straight sides alone; the curves of rim and foot add `ry` above and
  // below. A `width` of 66 gives `rx` 33 and `height` 82.5.
  const [rx, height] = [width / 2, width * 1.25];
  // Rim, foot and label share this flat radius, so that they look seen from the same angle. For a
  // `width` of 66 it is 10.56.
  const ry = width * 0.16;
  // Goes down the left side, along the foot to the right and up the right side. The sweep flag 0
  // makes the foot bulge downwards; with 1 it would curve up into the can. `z` closes the top with
  // a straight line, which the rim hides.
  const body = `M${x - rx} ${y}v${height}a${rx} ${ry} 0 0 0 ${width} 0v${-height}z`;
  // The order matters, since later shapes cover earlier ones: body, label, then rim. The label
  // runs from 30 % to 70 % of `height`, for the can of PIECE from 68.75 to 101.75 at its sides.
  // Its lower edge is drawn from right to left, so it needs the sweep flag 1 to bulge downwards
  // like the upper one. The outline of the rim grows with the can: 2.75 for a `width` of 66, but 1
  // for the small cans of DOZEN, with 24.
  return `<path d="${body}" fill="${color}"/>
    <path d="M${x - rx} ${y + height * 0.3}a${rx} ${ry} 0 0 0 ${width} 0v${height * 0.4}a${rx} ${ry} 0 0 1 ${-width} 0z" fill="#fff" opacity=".85"/>
    <ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="#dfe5ec" stroke="#aab4c0" stroke-width="${width / 24}"/>`;
};

/**
 * Draws one slipper around its own origin, then places it at `x` and halfway down the picture.
 * `side` is 1 or -1, and -1 mirrors it. SVG applies the transforms from right to left: the slipper
 * is tilted, then mirrored, then moved. So the two of PAIR lean apart at the top; with `rotate`
 * ahead of `scale`, both would lean the same way. Their places, 68 and 132, lie 32 to either side
 * of the middle. Another size in `side` would stretch the slipper sideways.
 */
const slipper = (x, side) => `<g transform="translate(${x} 76) scale(${side} 1) rotate(6)">
    <path d="M-24 -28c0-34 46-40 48-4 1 22-8 34-6 60 1 24-34 26-36 2-1-24-6-38-6-58z" fill="#2f6fd0"/>
    <path d="M0 -42L-22 -6M0 -42L22 -6" stroke="#f5b301" stroke-width="9" stroke-linecap="round"/></g>`;

/**
 * Joins what `draw` returns for the places 0 to `count` - 1; without `join`, a template would put
 * commas between the shapes. Later places cover earlier ones, so in TRAY each row of eggs hides
 * the foot of the row behind it. The callers work out rows and columns from the place: in DOZEN,
 * place 7 is the second can of the lower row, at 33 + 27 - 2 = 58. Where `draw` looks its place up
 * in a list, as in BUNDLE with seven entries, `count` must not exceed the list, or taking `x` and
 * `y` from `undefined` throws.
 */
const rows = (count, draw) => Array.from({ length: count }, (_, place) => draw(place)).join('');

/** By the trade unit, in the order in which units are offered. */
export const TRADE_UNIT_PICTURES = {
  PIECE: `${shadow(100, 84)}${can(100, 44, 66, '#d8432f')}`,
  PAIR: `${slipper(68, -1)}${slipper(132, 1)}`,
  SET: `${shadow(100, 170)}${can(52, 80, 42, '#2f9e62')}${can(148, 80, 42, '#2f6fd0')}${can(100, 56, 62, '#d8432f')}`,
  DOZEN: rows(12, (place) => can(33 + (place % 6) * 27 + (place < 6 ? 0 : -2), place < 6 ? 46 : 92, 24, '#d8432f')),
  SACK: `${shadow(100, 112)}
    <path d="M62 40c-16 26-18 68-10 94 3 7 93 7 96 0 8-26 6-68-10-94-12 5-64 5-76 0z" fill="#e2cda2"/>
    <path d="M58 14c10 8 74 8 84 0l-6 28c-10 5-62 5-72 0z" fill="#cdb280"/>
    <path d="M63 40c12 7 62 7 74 0" fill="none" stroke="#9c7a3c" stroke-width="6" stroke-linecap="round"/>
    <path d="M50 92c16 7 84 7 100 0" fill="none" stroke="#d8432f" stroke-width="9"/>`,
  CRATE: `${shadow(100, 160)}
    ${rows(5, (place) => `<path d="M${38 + place * 27} 70V40l4-10V16h10v14l4 10v30z" fill="#7a4a22"/><path d="M${41 + place * 27} 12h12v9h-12z" fill="#f5b301"/>`)}
    <path d="M24 60h152l-8 78H32z" fill="#d8432f"/>
    <path d="M50 82h100M48 102h104M46 122h108" stroke="#a42b1b" stroke-width="8" stroke-linecap="round"/>`,
  CARTON: `${shadow(100, 140)}
    <path d="M36 44l28-24h72l28 24z" fill="#b07a3e"/><path d="M36 44h128v94H36z" fill="#d29c5b"/>
    <path d="M88 20h24l4 24v30H84V44z" fill="#f0dcb9"/>
    <path d="M58 124v-28m0 0l-9 11m9-11l9 11M142 124v-28m0 0l-9 11m9-11l9 11" fill="none" stroke="#8a5a26" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`,
  BALE: `${shadow(100, 160)}
    <rect x="26" y="34" width="148" height="104" rx="14" fill="#7fb2e5"/>
    <path d="M26 58h148M26 106h148" stroke="#5b8fc6" stroke-width="6"/><path d="M26 82h148" stroke="#e58a9b" stroke-width="12"/>
    <path d="M68 32v108M132 32v108" stroke="#f5d06a" stroke-width="11"/>`,
  BUNDLE: `${shadow(100, 170)}
    ${rows(7, (place) => {
      const [x, y] = [
        [0, 118],
        [0, 96],
        [0, 74],
        [8, 107],
        [8, 85],
        [4, 63],
        [8, 129],
      ][place];
      return `<path d="M${26 + x} ${y}h142" stroke="#9c6a34" stroke-width="19" stroke-linecap="round"/><circle cx="${168 + x}" cy="${y}" r="9" fill="#e8c48d" stroke="#7a4f22" stroke-width="2"/>`;
    })}
    <path d="M64 52v88M124 52v88" stroke="#f5f0e2" stroke-width="10" stroke-linecap="round"/>`,
  TRAY: `${shadow(100, 176)}
    ${rows(18, (place) => {
      const row = Math.floor(place / 6);
      return `<ellipse cx="${40 + (place % 6) * 24 - (row - 1) * 2}" cy="${56 + row * 22}" rx="11" ry="15" fill="${place % 2 ? '#eec79c' : '#f6dcbc'}" stroke="#c99a66" stroke-width="1.5"/>`;
    })}
    <path d="M14 96c8 10 164 10 172 0l-10 40H24z" fill="#8e98a6"/>
    <path d="M36 110v22M68 114v22M100 115v22M132 114v22M164 110v22" stroke="#6c7684" stroke-width="5" stroke-linecap="round"/>`,
  JERRYCAN: `${shadow(100, 100)}
    <path d="M54 50l22-26h54c10 0 18 8 18 18v88c0 6-4 10-10 10H64c-6 0-10-4-10-10z" fill="#f5b301"/>
    <path d="M92 38h34c6 0 8 4 8 8s-2 8-8 8H92c-12 0-12-16 0-16z" fill="#fff"/><rect x="60" y="12" width="24" height="18" rx="4" fill="#d8432f" transform="rotate(-42 72 21)"/>
    <path d="M70 74l62 50M132 74l-62 50" stroke="#c98d00" stroke-width="7" stroke-linecap="round"/>`,
  ROLL: `${shadow(96, 150)}
    <path d="M44 46h100v92H44z" fill="#2f9e62"/><path d="M144 118h44v20h-60z" fill="#46bb7b"/>
    <ellipse cx="144" cy="92" rx="22" ry="46" fill="#46bb7b"/><ellipse cx="44" cy="92" rx="22" ry="46" fill="#2f9e62"/>
    <ellipse cx="144" cy="92" rx="14" ry="31" fill="none" stroke="#227a4a" stroke-width="4"/><ellipse cx="144" cy="92" rx="6" ry="14" fill="#1b2a41"/>`,
  METRE: `<g transform="rotate(-14 100 76)"><rect x="8" y="54" width="184" height="46" rx="6" fill="#f5b301"/>
    ${rows(11, (place) => `<path d="M${20 + place * 16} 54v${place % 5 ? 14 : 27}" stroke="#1b2a41" stroke-width="4"/>`)}</g>`,
  KG: `${shadow(100, 150)}
    <path d="M40 62h120l16 76H24z" fill="#4a5a70"/><rect x="92" y="40" width="16" height="24" fill="#8e98a6"/>
    <path d="M24 28h152c-4 16-20 22-76 22s-72-6-76-22z" fill="#b9c3d0"/>
    <circle cx="100" cy="100" r="30" fill="#fff"/><path d="M100 100l16-17" stroke="#d8432f" stroke-width="6" stroke-linecap="round"/>
    <path d="M100 76v6M76 100h6M118 100h6M83 83l4 4" stroke="#1b2a41" stroke-width="4"/>`,
  LITRE: `${shadow(94, 100)}
    <path d="M134 52c34-4 34 52-2 52" fill="none" stroke="#9fb6cc" stroke-width="10"/>
    <path d="M48 24h92l-8 108c0 5-3 8-8 8H66c-5 0-8-3-8-8z" fill="#e3eef8"/><path d="M52 66h84l-5 66c0 4-3 6-6 6H65c-4 0-6-2-6-6z" fill="#4c9be8"/>
    <path d="M48 24L34 18l6 14" fill="#e3eef8"/><path d="M66 66h26M68 84h16M69 102h26M71 120h16" stroke="#1b2a41" stroke-width="4" stroke-linecap="round"/>`,
  BAG: `${shadow(100, 110)}
    <path d="M76 52c0-44 48-44 48 0" fill="none" stroke="#7a4a22" stroke-width="7"/>
    <path d="M46 46h108l8 92H38z" fill="#2f9e62"/><path d="M46 46h108l2 20H44z" fill="#227a4a"/>
    <circle cx="76" cy="56" r="5" fill="#fff"/><circle cx="124" cy="56" r="5" fill="#fff"/>`,
  BOX: `${shadow(100, 150)}
    <path d="M34 66h132v72H34z" fill="#2f6fd0"/><path d="M26 42h148v30H26z" fill="#4c8be8"/>
    <path d="M90 42h20v96H90z" fill="#f5b301"/>`,
  SHEET: `${shadow(104, 170)}
    ${rows(3, (sheet) => {
      const [x, y] = [20 + sheet * 9, 18 + sheet * 10];
      return `<path d="M${x} ${y}h138l14 100h-138z" fill="${['#8793a3', '#a3afbe', '#c3cdd9'][sheet]}"/>`;
    })}
    ${rows(8, (wave) => `<path d="M${46 + wave * 17} 39l14 98" stroke="#8793a3" stroke-width="5"/>`)}`,
  TONNE: `${shadow(100, 180)}
    <path d="M14 46h108v74H14z" fill="#d29c5b"/><path d="M41 46v74M68 46v74M95 46v74" stroke="#a9763a" stroke-width="5"/>
    ${rows(3, (sack) => `<path d="M${22 + sack * 32} 46c-4-26 34-26 30 0z" fill="#e2cda2" stroke="#b99a62" stroke-width="2"/>`)}
    <path d="M126 58h32l28 32v30h-60z" fill="#d8432f"/><path d="M138 68h16l17 20h-33z" fill="#d9ecfb"/>
    ${[46, 154].map((x) => `<circle cx="${x}" cy="124" r="17" fill="#1b2a41"/><circle cx="${x}" cy="124" r="7" fill="#c3cdd9"/>`).join('')}`,
};
