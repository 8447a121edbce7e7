/*
 * Holds the table of health groups and derives from it the built-in categories, the order of the
 * groups and the order of the categories in each. The server's groups are only sorted by the
 * table, not filtered, so one that is missing from it is still shown. Moving an entry therefore
 * changes both what appears without the server and how the server's own groups are arranged.
 */
import type { CatalogueNode } from '../../records/CatalogueTree';
import type { ListedCategory } from '../tree/listedCategory';
import { leafNode, listedId } from '../tree/listedCategory';
import type { StrictNode } from '../tree/strictTree';

/**
 * One row of the table. The label and the place of a row reach a group from the server only
 * through an equal id. If the ids differ, the server's group keeps the name it was sent with and
 * moves behind the known ones.
 */
interface HealthGroup {
  /**
   * Compared as a whole, so the part before the double hyphen need not be the same for all groups:
   * oral care comes from beauty-personal-care and still stands between pharmacy groups.
   */
  id: string;
  /**
   * The name of the built-in node. A tile shows it only if there is no label, as with Feminine
   * Care; a node from the server brings its own name for that case.
   */
  name: string;
  /** What the Health home calls the group, whatever name the server sends. */
  label?: string;
  /** Left out if the group is a category itself. */
  categories?: readonly ListedCategory[];
}

/** The health groups and their categories, in the order in which they are shown. */
export const HEALTH_GROUPS: readonly HealthGroup[] = [
  {
    id: 'pharmacy-health-wellness--over-the-counter-medicines',
    name: 'Over-the-Counter Medicines',
    label: 'Other medicines',
    categories: [
      'over-the-counter-medicines--pain-and-fever',
      ['over-the-counter-medicines--cough-cold-and-flu', 'Cough, Cold & Flu'],
      'over-the-counter-medicines--antacids-and-digestive-care',
      'over-the-counter-medicines--allergy',
      'over-the-counter-medicines--oral-rehydration',
      'over-the-counter-medicines--dewormers',
      'over-the-counter-medicines--antiseptics-and-wound-care',
      'over-the-counter-medicines--eye-and-ear-care',
    ],
  },
  {
    id: 'pharmacy-health-wellness--prescription-medicines',
    name: 'Prescription Medicines',
    label: 'Prescription medicines',
    categories: [
      ['prescription-medicines--antibiotics-and-anti-infectives', 'Antibiotics & Anti-infectives'],
      'prescription-medicines--antimalarials',
      'prescription-medicines--blood-pressure-and-heart',
      'prescription-medicines--diabetes',
      'prescription-medicines--asthma-and-respiratory',
      ['prescription-medicines--stomach-and-digestive-prescription', 'Stomach & Digestive (Prescription)'],
      'prescription-medicines--mental-health-and-neurology',
      ['prescription-medicines--pain-and-inflammation-prescription', 'Pain & Inflammation (Prescription)'],
      'prescription-medicines--hormones-and-prescription-contraceptives',
      ['prescription-medicines--skin-treatments-prescription', 'Skin Treatments (Prescription)'],
      ['prescription-medicines--eye-and-ear-prescription', 'Eye & Ear (Prescription)'],
      ['prescription-medicines--hiv-and-chronic-care', 'HIV & Chronic Care'],
    ],
  },
  {
    id: 'beauty-personal-care--feminine-care',
    name: 'Feminine Care',
    categories: [
      'feminine-care--sanitary-pads',
      'feminine-care--tampons-and-menstrual-cups',
      'feminine-care--intimate-care',
    ],
  },
  {
    id: 'beauty-personal-care--oral-care',
    name: 'Oral Care',
    categories: ['oral-care--toothpaste', 'oral-care--toothbrushes', 'oral-care--mouthwash'],
  },
  {
    id: 'pharmacy-health-wellness--vitamins-supplements',
    name: 'Vitamins & Supplements',
    label: 'Vitamins & supplements',
  },
  {
    id: 'pharmacy-health-wellness--mother-and-baby-health',
    name: 'Mother & Baby Health',
    label: 'Mother & baby health',
    categories: [
      'mother-and-baby-health--pregnancy-vitamins-and-care',
      'mother-and-baby-health--baby-medicines-and-care',
      'mother-and-baby-health--breastfeeding-health',
    ],
  },
  {
    id: 'pharmacy-health-wellness--chronic-care',
    name: 'Chronic Care',
    label: 'Long-term health care',
    categories: [
      'chronic-care--diabetes-care-supplies',
      'chronic-care--blood-pressure-care-supplies',
      'chronic-care--asthma-care-supplies',
    ],
  },
  { id: 'pharmacy-health-wellness--first-aid', name: 'First Aid' },
  {
    id: 'pharmacy-health-wellness--family-planning-sexual-health',
    name: 'Sexual & Reproductive Health',
    label: 'Family planning & sexual health',
    categories: [
      'family-planning-sexual-health--condoms',
      'family-planning-sexual-health--pregnancy-and-ovulation-tests',
      ['family-planning-sexual-health--contraceptives-non-prescription', 'Contraceptives (Non-prescription)'],
      'family-planning-sexual-health--lubricants-and-intimate-health',
    ],
  },
  {
    id: 'pharmacy-health-wellness--home-test-kits',
    name: 'Home Test Kits',
    label: 'Test kits',
    categories: [
      'home-test-kits--malaria-rapid-tests',
      ['home-test-kits--hiv-self-tests', 'HIV Self-Tests'],
      'home-test-kits--blood-sugar-and-cholesterol-tests',
      'home-test-kits--other-rapid-tests',
    ],
  },
  {
    id: 'pharmacy-health-wellness--pharmacy-personal-care-and-cosmetics',
    name: 'Pharmacy Personal Care & Cosmetics',
    label: 'Medicated personal care',
    categories: [
      'pharmacy-personal-care-and-cosmetics--medicated-skin-care',
      'pharmacy-personal-care-and-cosmetics--hair-and-scalp-treatments',
      'pharmacy-personal-care-and-cosmetics--oral-and-dental-health',
    ],
  },
  {
    id: 'pharmacy-health-wellness--medical-devices-bp-machines-thermometers',
    name: 'Medical Devices',
    label: 'Medical equipment',
    categories: [
      ['medical-devices-bp-machines-thermometers--bp-machines', 'BP Machines'],
      'medical-devices-bp-machines-thermometers--thermometers',
      ['medical-devices-bp-machines-thermometers--glucometers-and-test-s', 'Glucometers & Test Strips'],
      'medical-devices-bp-machines-thermometers--nebulizers-and-oxygen',
    ],
  },
  { id: 'pharmacy-health-wellness--personal-protection', name: 'Personal Protection', label: 'Personal protection' },
  {
    id: 'pharmacy-health-wellness--wellness',
    name: 'Wellness',
    categories: ['wellness--weight-management', 'wellness--sleep-and-stress', 'wellness--immunity'],
  },
  {
    id: 'pharmacy-health-wellness--herbal-and-traditional-remedies',
    name: 'Herbal & Traditional Remedies',
    label: 'Herbal remedies',
  },
  {
    id: 'pharmacy-health-wellness--pharmacy-packages-and-kits',
    name: 'Pharmacy Packages & Kits',
    label: 'Health kits',
    categories: ['pharmacy-packages-and-kits--travel-health-kits', 'pharmacy-packages-and-kits--family-medicine-kits'],
  },
  { id: 'pharmacy-health-wellness--mobility-aids', name: 'Mobility Aids', label: 'Walking aids & wheelchairs' },
  { id: 'workwear-and-uniforms--medical-scrubs-and-coats', name: 'Medical Scrubs & Coats', label: 'Medical uniforms' },
];

/** Stands in for the server's health categories while they are not at hand. */
export const HEALTH_CATALOGUE_PREVIEW: readonly StrictNode[] = HEALTH_GROUPS.map(({ id, name, categories }) => ({
  ...leafNode([id, name]),
  ...(categories && { category_ids: categories.map(listedId), children: categories.map(leafNode) }),
}));

/** The groups in the order in which they are shown. */
export const HEALTH_CATEGORY_PRIORITY: readonly string[] = HEALTH_GROUPS.map(({ id }) => id);

/**
 * Leads from a group's id to the ids of its categories in their order. An entry may be a bare id
 * or a pair of id and name, and listedId reduces both to the id that a node carries. A group
 * without categories, such as First Aid, gets an empty list.
 */
const HEALTH_CHILD_ORDER = new Map(HEALTH_GROUPS.map(({ id, categories = [] }) => [id, categories.map(listedId)]));

/** Puts the server's groups, and the categories in each, into our order. Unknown ones come last, as they were sent. */
export const orderHealthGroups = <Node extends CatalogueNode>(groups: readonly Node[]): Node[] =>
  inOrder(groups, HEALTH_CATEGORY_PRIORITY).map((group) => ({
    ...group,
    children: inOrder(group.children, HEALTH_CHILD_ORDER.get(group.id) ?? []),
  }));

/**
 * Sorts nodes by the position of their id in ids. The sort is stable, so nodes with equal places
 * keep the order in which they came, and that is what leaves unknown ones as they were sent. With
 * ids a, b and nodes x, b, y, a the places are 2, 1, 2, 0, and the result is a, b, x, y. If ids is
 * empty, as for the categories of an unknown group, all places are 0 and nothing moves.
 */
function inOrder<Node extends CatalogueNode>(nodes: readonly Node[], ids: readonly string[]): Node[] {
  // An unknown id gets the place after the last known one: the 18 groups of the table have places
  // 0 to 17, and any other gets 18. The bare result of indexOf would be -1 and put unknown groups
  // first.
  const place = ({ id }: Node) => (ids.includes(id) ? ids.indexOf(id) : ids.length);
  // Sorting works on the array itself, and this one belongs to the caller, who may hold it in a
  // cache or as a constant. The copy keeps it unchanged.
  return [...nodes].sort((one, other) => place(one) - place(other));
}
