/*
 * Holds four separate top-level branches: building materials, electrical goods, backup power and
 * industrial supplies. Each is nested at most three levels deep, and the nesting gives every
 * category its parent. Ids and display names are kept apart, so a label can say more or less than
 * its id, and rewording it leaves the id as it was. None of the entries is marked businessesOnly,
 * so nothing here by itself keeps a category from people who sell.
 */
import type { CategoryBranch } from '../CategoryBranch';

/**
 * Change an id with care, because other code finds categories by it: the preview test looks for
 * 'cement-sand--cement' and expects it to be absent from the B2C tree. Labels are freer.
 * 'electrical-lighting--extension-cables' is shown as "Extension Cables & Surge Protectors", while
 * the long decorative lighting id has the short label "Decorative Lighting". Similar ids are
 * different categories: 'iron-sheets-roofing--tiles-roofing' is a roofing item, while
 * 'hardware-building-materials--tiles' is a group with floor and wall tiles. Ids must stay unique
 * across the whole catalogue, not just within a branch, since wholeTree keys its nodes by id
 * alone.
 */
export const BUILDING_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'hardware-building-materials',
    name: 'Hardware & Building Materials',
    categories: [
      {
        id: 'hardware-building-materials--cement-sand',
        name: 'Cement, Sand & Bricks',
        categories: [
          'cement-sand--cement',
          'cement-sand--sand',
          'cement-sand--aggregates-and-stones',
          'cement-sand--bricks-and-blocks',
        ],
      },
      {
        id: 'hardware-building-materials--steel-and-iron-bars',
        categories: [
          'steel-and-iron-bars--reinforcement-bars',
          ['steel-and-iron-bars--wire-mesh-and-brc', 'Wire Mesh & BRC'],
          'steel-and-iron-bars--steel-sections-and-pipes',
        ],
      },
      {
        id: 'hardware-building-materials--iron-sheets-roofing',
        name: 'Iron Sheets & Roofing',
        categories: [
          'iron-sheets-roofing--iron-sheets',
          'iron-sheets-roofing--tiles-roofing',
          'iron-sheets-roofing--gutters-and-accessories',
        ],
      },
      ['hardware-building-materials--timber-boards', 'Timber & Boards'],
      {
        id: 'hardware-building-materials--doors-windows-locks',
        name: 'Doors, Windows & Locks',
        categories: [
          'doors-windows-locks--doors',
          'doors-windows-locks--windows-and-glass',
          'doors-windows-locks--locks-and-handles',
        ],
      },
      {
        id: 'hardware-building-materials--tools-equipment',
        name: 'Tools & Equipment',
        categories: [
          'tools-equipment--hand-tools',
          'tools-equipment--power-tools',
          'tools-equipment--measuring-tools',
          'tools-equipment--ladders-and-scaffolding',
          'tools-equipment--wheelbarrows',
        ],
      },
      {
        id: 'hardware-building-materials--paint-finishes',
        name: 'Paint & Finishes',
        categories: [
          'paint-finishes--interior-paint',
          'paint-finishes--exterior-paint',
          'paint-finishes--varnish-and-wood-finishes',
          'paint-finishes--brushes-and-rollers',
        ],
      },
      {
        id: 'hardware-building-materials--tiles',
        categories: ['tiles--floor-tiles', 'tiles--wall-tiles', 'tiles--tile-adhesive-and-grout'],
      },
      {
        id: 'hardware-building-materials--plumbing',
        categories: [
          'plumbing--pipes-and-fittings',
          'plumbing--water-tanks',
          'plumbing--taps-and-mixers',
          ['plumbing--sinks-toilets-and-showers', 'Sinks, Toilets & Showers'],
        ],
      },
      ['hardware-building-materials--nails-screws-fasteners', 'Nails, Screws & Fasteners'],
      'hardware-building-materials--adhesives-and-sealants',
    ],
  },
  {
    id: 'electrical-lighting',
    name: 'Electrical & Lighting',
    categories: [
      {
        id: 'electrical-lighting--bulbs-lamps',
        name: 'Bulbs & Lamps',
        categories: [
          ['bulbs-lamps--led-bulbs', 'LED Bulbs'],
          'bulbs-lamps--tubes-and-fittings',
          'bulbs-lamps--ceiling-and-wall-lights',
          'bulbs-lamps--floor-and-table-lamps',
        ],
      },
      {
        id: 'electrical-lighting--decorative-lighting-and-ambient-lights',
        name: 'Decorative Lighting',
        categories: [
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
        ],
      },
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
    id: 'solar-backup-power',
    name: 'Solar & Backup Power',
    categories: [
      'solar-backup-power--solar-panels',
      'solar-backup-power--solar-home-systems',
      ['solar-backup-power--solar-lamps-lanterns', 'Solar Lamps & Lanterns'],
      'solar-backup-power--inverters',
      {
        id: 'solar-backup-power--batteries',
        categories: [
          ['batteries--deep-cycle-and-gel-batteries', 'Deep-Cycle & Gel Batteries'],
          'batteries--lithium-batteries',
          'batteries--portable-power-stations',
        ],
      },
      {
        id: 'solar-backup-power--generators',
        categories: ['generators--petrol-generators', 'generators--diesel-generators'],
      },
      'solar-backup-power--charge-controllers',
      ['solar-backup-power--ups-stabilizers', 'UPS & Stabilizers'],
      'solar-backup-power--solar-accessories-and-cables',
      'solar-backup-power--solar-water-pumps',
    ],
  },
  {
    id: 'industrial-and-safety-supplies',
    categories: [
      {
        id: 'industrial-and-safety-supplies--packaging-supplies',
        categories: [
          'packaging-supplies--cartons-and-boxes',
          'packaging-supplies--carrier-bags',
          'packaging-supplies--tapes-and-wrapping',
          'packaging-supplies--bottles-and-jars',
        ],
      },
      {
        id: 'industrial-and-safety-supplies--weighing-scales',
        categories: [
          'weighing-scales--shop-scales',
          'weighing-scales--platform-scales',
          'weighing-scales--digital-hanging-scales',
        ],
      },
      'industrial-and-safety-supplies--cleaning-machines',
      {
        id: 'industrial-and-safety-supplies--fire-safety',
        categories: ['fire-safety--fire-extinguishers', 'fire-safety--smoke-alarms'],
      },
      {
        id: 'industrial-and-safety-supplies--industrial-tools-and-machinery',
        categories: [
          'industrial-tools-and-machinery--welding-equipment',
          'industrial-tools-and-machinery--compressors-and-pumps',
        ],
      },
      {
        id: 'industrial-and-safety-supplies--lifting-and-material-handling',
        categories: [
          'lifting-and-material-handling--trolleys-and-pallets',
          'lifting-and-material-handling--hoists-and-jacks',
        ],
      },
      {
        id: 'industrial-and-safety-supplies--safety-and-ppe',
        name: 'Safety & Protective Wear',
        categories: [
          'safety-and-ppe--safety-boots',
          ['safety-and-ppe--helmets-and-hi-vis', 'Helmets & Hi-Vis'],
          'safety-and-ppe--gloves-and-masks',
        ],
      },
      {
        id: 'industrial-and-safety-supplies--security-equipment',
        categories: ['security-equipment--safes', 'security-equipment--alarms-and-access-control'],
      },
    ],
  },
];
