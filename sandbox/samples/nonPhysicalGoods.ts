/** Something that its buyer opens in the order: a file, or words that lead to it. */
interface DigitalItem {
  /**
   * Tells the two kinds apart: once it is checked, TypeScript knows which of the other fields
   * exist.
   */
  type: 'DIGITAL';
  label: string;
  /**
   * Words for the buyer about how and when it arrives, not a time to reckon with.
   */
  delivery: string;
  description: string;
  /**
   * Holds pages for something to read, as in the guide, or instructions for a code to enter. Code
   * that reads it has to ask which of the two is there, for instance with 'pages' in opens.
   */
  opens: { pages: string[] } | { instructions: string };
}

/** Work that is done for its buyer. */
interface Service {
  type: 'SERVICE';
  label: string;
  model: string;
  /**
   * A plain number, unlike the other facts about a service, which are ready-made text.
   */
  minutes: number;
  area: string;
  availability: string;
  /**
   * Only the first entry starts with a capital letter, so the entries read as one sentence when
   * joined with commas. Keep to this when adding some.
   */
  includes: string[];
  excludes: string[];
  preparation: string;
  cancellation: string;
  /** Where it takes place. */
  place: string;
}

/** Goods and services that need no delivery, by product. */
export const NON_PHYSICAL_GOODS: Record<string, DigitalItem | Service | undefined> = {
  'phone-screen-repair': {
    type: 'SERVICE',
    label: 'Service',
    model: 'At the shop',
    minutes: 60,
    area: 'Kampala',
    availability: 'Monday to Saturday, 9:00 to 17:00',
    includes: ['A new screen', 'the work', 'a test of the phone'],
    excludes: ['Batteries', 'water damage'],
    preparation: 'Save your photos and contacts, and take out the SIM card.',
    cancellation: 'Free until the day before.',
    place: 'Wandegeya Phone Clinic',
  },
  'airtime-ugx-10-000': {
    type: 'DIGITAL',
    label: 'Digital item',
    delivery: 'A code, as soon as you have paid',
    description: 'For calls and data on any network.',
    opens: {
      instructions:
        'Code: 4821 0937 5562. On the phone that it is for, choose "Load airtime" in the menu of the SIM card and enter it. It loads all that was bought.',
    },
  },
  'phone-antivirus-for-1-year': {
    type: 'DIGITAL',
    label: 'Digital item',
    delivery: 'A code, as soon as you have paid',
    description: 'For one Android phone.',
    opens: { instructions: 'Code: 7KQ2-94MD. Open the antivirus app, tap "Activate" and enter it.' },
  },
  'guide-to-your-first-smartphone-pdf': {
    type: 'DIGITAL',
    label: 'Digital item',
    delivery: 'A file to keep, as soon as you have paid',
    description: '24 pages in English and Luganda.',
    opens: {
      pages: [
        'Your first smartphone',
        '',
        '1. Charge it fully.',
        '2. Put in your SIM card.',
        '3. Choose a screen lock.',
      ],
    },
  },
};
