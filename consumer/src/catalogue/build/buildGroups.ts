/*
 * Holds the built-in building catalogue and turns it into the same kind of nodes that the server's
 * tree has. The groups are written down in a short form, and one mapping at the end expands each
 * into a node with its category ids and its children. Both come from the same `categories` list,
 * so they agree in content and order. `Build` hands the result to the group page as its built-in
 * groups. The expansion runs once, when the module is loaded, and does not pass through
 * `parseBuildTree`, so the data has to keep that function's rules by itself.
 */
import type { ListedCategory } from '../tree/listedCategory';
import { leafNode, listedId } from '../tree/listedCategory';
import type { StrictNode } from '../tree/strictTree';

/**
 * The rules that `parseBuildTree` sets for a server reply hold for this data too: a group has at
 * least one category, no group id occurs twice, and no category stands in two groups. Nothing here
 * checks them at run time, so check them by hand when you add or move an entry. To move a
 * category, take it out of its old group, and if it was that group's `picture`, choose another one
 * there.
 */
interface BuildGroup {
  /**
   * Starts with 'build-', as `parseBuildTree` demands of the server's groups. The id is more than
   * a list key: `buildDestination` passes it on as the `groupId` to open, and `buildLabel` looks
   * up a shorter label by it. If 'build-roofing' were renamed here alone, its tile would fall back
   * from 'Roofing' to the full name 'Roofing Materials'.
   */
  id: string;
  /**
   * The full name. It is shown on a tile only if `buildLabel` has no label of its own for the id,
   * and it is what `Build` gives as the spoken label. For 'build-bathroom-kitchen-fittings' the
   * tile reads 'Bathroom & Kitchen', while 'Bathroom & Kitchen Fittings' is spoken. A change here
   * may therefore be heard but not seen.
   */
  name: string;
  /** The category whose picture stands for the group. */
  picture: string;
  /**
   * An entry is either a bare category id or a pair of id and name. The pair serves where the id
   * does not spell the wanted wording, as with 'bulbs-lamps--led-bulbs' and 'LED Bulbs'. The order
   * is kept in both `category_ids` and `children`. The list must contain the group's `picture`,
   * though not necessarily first: for bathroom fittings it is the second entry. The number of
   * entries matters as well: with live data, `buildDestination` skips the group page for a group
   * of one, such as 'build-timber-boards'.
   */
  categories: readonly ListedCategory[];
}

/** The building supplies that the app knows without the server, in the order in which they are shown. */
export const BUILD_GROUPS: readonly BuildGroup[] = [
  {
    id: 'build-cement-sand-bricks',
    name: 'Cement, Sand & Bricks',
    picture: 'cement-sand--cement',
    categories: [
      'cement-sand--cement',
      'cement-sand--sand',
      'cement-sand--aggregates-and-stones',
      'cement-sand--bricks-and-blocks',
    ],
  },
  {
    id: 'build-steel-metal',
    name: 'Steel & Metal',
    picture: 'steel-and-iron-bars--reinforcement-bars',
    categories: [
      'steel-and-iron-bars--reinforcement-bars',
      ['steel-and-iron-bars--wire-mesh-and-brc', 'Wire Mesh & BRC'],
      'steel-and-iron-bars--steel-sections-and-pipes',
    ],
  },
  {
    id: 'build-roofing',
    name: 'Roofing Materials',
    picture: 'iron-sheets-roofing--iron-sheets',
    categories: [
      'iron-sheets-roofing--iron-sheets',
      'iron-sheets-roofing--tiles-roofing',
      'iron-sheets-roofing--gutters-and-accessories',
    ],
  },
  {
    id: 'build-timber-boards',
    name: 'Timber & Boards',
    picture: 'hardware-building-materials--timber-boards',
    categories: [['hardware-building-materials--timber-boards', 'Timber & Boards']],
  },
  {
    id: 'build-doors-windows-locks',
    name: 'Doors, Windows & Locks',
    picture: 'doors-windows-locks--doors',
    categories: [
      'doors-windows-locks--doors',
      'doors-windows-locks--windows-and-glass',
      'doors-windows-locks--locks-and-handles',
    ],
  },
  {
    id: 'build-hardware-tools',
    name: 'Hardware & Tools',
    picture: 'tools-equipment--hand-tools',
    categories: [
      ['hardware-building-materials--nails-screws-fasteners', 'Nails, Screws & Fasteners'],
      'tools-equipment--hand-tools',
      'tools-equipment--power-tools',
      'tools-equipment--measuring-tools',
      'tools-equipment--ladders-and-scaffolding',
      'tools-equipment--wheelbarrows',
      'hardware-building-materials--adhesives-and-sealants',
    ],
  },
  {
    id: 'build-paint-finishes',
    name: 'Paint & Finishes',
    picture: 'paint-finishes--interior-paint',
    categories: [
      'paint-finishes--interior-paint',
      'paint-finishes--exterior-paint',
      'paint-finishes--varnish-and-wood-finishes',
      'paint-finishes--brushes-and-rollers',
    ],
  },
  {
    id: 'build-tiles-flooring',
    name: 'Tiles & Flooring',
    picture: 'tiles--floor-tiles',
    categories: ['tiles--floor-tiles', 'tiles--wall-tiles', 'tiles--tile-adhesive-and-grout'],
  },
  {
    id: 'build-plumbing-water',
    name: 'Plumbing & Water',
    picture: 'plumbing--pipes-and-fittings',
    categories: ['plumbing--pipes-and-fittings', 'plumbing--water-tanks'],
  },
  {
    id: 'build-bathroom-kitchen-fittings',
    name: 'Bathroom & Kitchen Fittings',
    picture: 'plumbing--sinks-toilets-and-showers',
    categories: ['plumbing--taps-and-mixers', ['plumbing--sinks-toilets-and-showers', 'Sinks, Toilets & Showers']],
  },
  {
    id: 'build-electrical-lighting',
    name: 'Electrical & Lighting',
    picture: 'electrical-lighting--switches-sockets',
    categories: [
      'smart-home-devices--smart-plugs-and-switches',
      ['bulbs-lamps--led-bulbs', 'LED Bulbs'],
      'bulbs-lamps--tubes-and-fittings',
      'bulbs-lamps--ceiling-and-wall-lights',
      'bulbs-lamps--floor-and-table-lamps',
      'decorative-lighting-and-ambient-lights--ambient-night-light',
      'decorative-lighting-and-ambient-lights--basic-fairy-lights',
      ['decorative-lighting-and-ambient-lights--candle-style-led-lights', 'Candle-Style LED Lights'],
      ['decorative-lighting-and-ambient-lights--decorative-led-string-lights', 'Decorative LED String Lights'],
      'decorative-lighting-and-ambient-lights--decorative-lantern',
      'decorative-lighting-and-ambient-lights--decorative-table-lamp',
      ['decorative-lighting-and-ambient-lights--led-star-or-galaxy-projector', 'LED Star or Galaxy Projector'],
      ['decorative-lighting-and-ambient-lights--led-strip-lights', 'LED Strip Lights'],
      'decorative-lighting-and-ambient-lights--premium-bedside-lamp',
      'decorative-lighting-and-ambient-lights--solar-decorative-string-lights',
      'electrical-lighting--security-lights',
      ['electrical-lighting--torches-rechargeable-lamps', 'Torches & Rechargeable Lamps'],
      ['electrical-lighting--switches-sockets', 'Switches & Sockets'],
      ['electrical-lighting--circuit-breakers-boards', 'Circuit Breakers & Boards'],
      ['electrical-lighting--wires-cables', 'Wires & Cables'],
      ['electrical-lighting--extension-cables', 'Extension Cables & Surge Protectors'],
      'electrical-lighting--electrical-tools-and-testers',
      ['electrical-lighting--conduits-trunking-and-accessories', 'Conduits, Trunking & Accessories'],
    ],
  },
  {
    id: 'build-solar-backup-power',
    name: 'Solar & Backup Power',
    picture: 'solar-backup-power--solar-panels',
    categories: [
      'solar-backup-power--solar-panels',
      'solar-backup-power--solar-home-systems',
      ['solar-backup-power--solar-lamps-lanterns', 'Solar Lamps & Lanterns'],
      'solar-backup-power--inverters',
      ['batteries--deep-cycle-and-gel-batteries', 'Deep-Cycle & Gel Batteries'],
      'batteries--lithium-batteries',
      'batteries--portable-power-stations',
      'solar-backup-power--charge-controllers',
      'generators--petrol-generators',
      'generators--diesel-generators',
      ['solar-backup-power--ups-stabilizers', 'UPS & Stabilizers'],
      'solar-backup-power--solar-accessories-and-cables',
      'solar-backup-power--solar-water-pumps',
    ],
  },
  {
    id: 'build-security-safety',
    name: 'Security & Safety',
    picture: 'safety-and-ppe--helmets-and-hi-vis',
    categories: [
      ['video-systems--4-channel-cctv-kits', '4-Channel CCTV Kits'],
      ['video-systems--8-channel-cctv-kits', '8-Channel CCTV Kits'],
      ['video-systems--basic-cctv-cameras', 'Basic CCTV Cameras'],
      ['video-systems--digital-video-recorders-dvrs', 'Digital Video Recorders (DVRs)'],
      ['video-systems--hd-indoor-and-outdoor-cctv-cameras', 'HD Indoor & Outdoor CCTV Cameras'],
      ['video-systems--network-video-recorders-nvrs', 'Network Video Recorders (NVRs)'],
      ['video-systems--ptz-and-360-security-cameras', 'PTZ & 360° Security Cameras'],
      ['video-systems--professional-cctv-systems', 'Professional CCTV Systems'],
      ['video-systems--solar-powered-security-cameras', 'Solar-Powered Security Cameras'],
      ['video-systems--wi-fi-and-smart-security-cameras', 'Wi-Fi & Smart Security Cameras'],
      'smart-home-devices--smart-locks-and-doorbells',
      'safety-and-ppe--safety-boots',
      ['safety-and-ppe--helmets-and-hi-vis', 'Helmets & Hi-Vis'],
      'safety-and-ppe--gloves-and-masks',
      'fire-safety--fire-extinguishers',
      'fire-safety--smoke-alarms',
      'security-equipment--safes',
      'security-equipment--alarms-and-access-control',
    ],
  },
  {
    id: 'build-machinery-equipment',
    name: 'Machinery & Equipment',
    picture: 'industrial-tools-and-machinery--welding-equipment',
    categories: [
      'industrial-tools-and-machinery--welding-equipment',
      'industrial-tools-and-machinery--compressors-and-pumps',
      'lifting-and-material-handling--trolleys-and-pallets',
      'lifting-and-material-handling--hoists-and-jacks',
    ],
  },
  {
    id: 'build-home-improvements',
    name: 'Home Improvements',
    picture: 'air-conditioners--split-air-conditioners',
    categories: [
      'air-conditioners--split-air-conditioners',
      'air-conditioners--window-and-portable-air-conditioners',
      ['water-heaters-and-hot-water-systems--electric-water-heaters-and', 'Electric Water Heaters & Instant Showers'],
      'water-heaters-and-hot-water-systems--solar-water-heaters',
      'garden-and-outdoor--gardening-tools',
      'garden-and-outdoor--hoses-and-watering',
    ],
  },
];

/** Stands in for the server's building categories while they are not at hand. */
export const BUILD_CATALOGUE_PREVIEW: readonly StrictNode[] = BUILD_GROUPS.map(({ id, name, picture, categories }) => ({
  id,
  name,
  commercial_category_id: null,
  image_category_id: picture,
  category_ids: categories.map(listedId),
  children: categories.map(leafNode),
}));
