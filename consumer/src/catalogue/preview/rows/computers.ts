/*
 * Holds computers, their parts and accessories, and office goods in one top-level branch. Groups
 * such as laptops have a further level of categories, while others such as monitors and servers
 * end at the second level. Software is the one group marked for businesses only. Ids repeat the
 * last part of the group's id as their prefix, but it is the nesting that states the parent.
 */
import type { CategoryBranch } from '../CategoryBranch';

/**
 * The businessesOnly mark stands once, on the software group, yet it has to hold for the four
 * categories inside. visibleCategoryIds adds every ancestor of a wanted item, so if
 * 'software--office-software' were open to C2C, its group would appear there too, and the preview
 * test expects it not to. For B2C the way is 'software--office-software',
 * 'computers-office-equipment--software', 'computers-office-equipment': three steps, the most that
 * are allowed. Hyphens in an id part words and also stand inside them, so names like "Wi-Fi
 * Extenders" and "All-in-One Computers" are written out.
 */
export const COMPUTERS_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'computers-office-equipment',
    name: 'Computers & Office',
    categories: [
      {
        id: 'computers-office-equipment--laptops',
        categories: [
          'laptops--business-laptops',
          'laptops--student-laptops',
          'laptops--gaming-laptops',
          'laptops--refurbished-laptops',
          'laptops--laptop-bags-and-chargers',
        ],
      },
      {
        id: 'computers-office-equipment--desktop-computers',
        categories: [
          ['desktop-computers--all-in-one-computers', 'All-in-One Computers'],
          'desktop-computers--tower-computers',
          'desktop-computers--mini-computers',
          'desktop-computers--refurbished-desktop-computers',
        ],
      },
      'computers-office-equipment--monitors',
      {
        id: 'computers-office-equipment--printers-scanners-ink',
        name: 'Printers, Scanners & Ink',
        categories: [
          'printers-scanners-ink--printers',
          'printers-scanners-ink--scanners',
          'printers-scanners-ink--photocopiers',
          'printers-scanners-ink--ink-and-toner',
          'printers-scanners-ink--printing-paper',
        ],
      },
      {
        id: 'computers-office-equipment--computer-accessories',
        categories: [
          'computer-accessories--keyboards',
          'computer-accessories--mice',
          'computer-accessories--webcams',
          ['computer-accessories--usb-hubs-and-adapters', 'USB Hubs & Adapters'],
          'computer-accessories--cooling-pads-and-stands',
        ],
      },
      {
        id: 'computers-office-equipment--storage-devices',
        categories: [
          'storage-devices--flash-drives',
          'storage-devices--external-hard-drives',
          'storage-devices--solid-state-drives',
          'storage-devices--memory-cards',
        ],
      },
      {
        id: 'computers-office-equipment--computer-parts',
        categories: [
          'computer-parts--computer-memory',
          'computer-parts--processors',
          'computer-parts--graphics-cards',
          'computer-parts--power-supplies',
          'computer-parts--laptop-batteries-and-screens',
        ],
      },
      {
        id: 'computers-office-equipment--networking-and-wi-fi',
        name: 'Networking & Wi-Fi',
        categories: [
          'networking-and-wi-fi--routers',
          ['networking-and-wi-fi--mobile-wi-fi-and-modems', 'Mobile Wi-Fi & Modems'],
          'networking-and-wi-fi--switches-and-cables',
          ['networking-and-wi-fi--wi-fi-extenders', 'Wi-Fi Extenders'],
        ],
      },
      {
        id: 'computers-office-equipment--software',
        businessesOnly: true,
        categories: [
          'software--office-software',
          'software--antivirus-and-security',
          'software--accounting-software',
          'software--operating-systems',
        ],
      },
      'computers-office-equipment--projectors',
      {
        id: 'computers-office-equipment--calculators',
        categories: ['calculators--scientific-calculators', 'calculators--desk-calculators'],
      },
      {
        id: 'computers-office-equipment--office-furniture',
        categories: [
          'office-furniture--office-desks',
          'office-furniture--office-chairs',
          'office-furniture--filing-cabinets',
          'office-furniture--reception-furniture',
        ],
      },
      {
        id: 'computers-office-equipment--office-supplies',
        categories: [
          'office-supplies--pens-and-markers',
          'office-supplies--files-and-folders',
          'office-supplies--staplers-and-punches',
          'office-supplies--stamps-and-ink-pads',
          'office-supplies--envelopes-and-labels',
          'office-supplies--whiteboards',
        ],
      },
      'computers-office-equipment--shredders-and-binders',
      {
        id: 'computers-office-equipment--point-of-sale-equipment',
        name: 'Point-of-Sale Equipment',
        categories: [
          'point-of-sale-equipment--receipt-printers',
          'point-of-sale-equipment--barcode-scanners',
          'point-of-sale-equipment--cash-drawers',
        ],
      },
      'computers-office-equipment--servers',
    ],
  },
];
