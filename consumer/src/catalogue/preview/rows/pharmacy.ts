import type { CategoryBranch } from '../CategoryBranch';

export const PHARMACY_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'pharmacy-health-wellness',
    name: 'Pharmacy, Health & Wellness',
    businessesOnly: true,
    categories: [
      {
        id: 'pharmacy-health-wellness--over-the-counter-medicines',
        name: 'Over-the-Counter Medicines',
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
      ['pharmacy-health-wellness--vitamins-supplements', 'Vitamins & Supplements'],
      {
        id: 'pharmacy-health-wellness--mother-and-baby-health',
        categories: [
          'mother-and-baby-health--pregnancy-vitamins-and-care',
          'mother-and-baby-health--baby-medicines-and-care',
          'mother-and-baby-health--breastfeeding-health',
        ],
      },
      {
        id: 'pharmacy-health-wellness--chronic-care',
        categories: [
          'chronic-care--diabetes-care-supplies',
          'chronic-care--blood-pressure-care-supplies',
          'chronic-care--asthma-care-supplies',
        ],
      },
      'pharmacy-health-wellness--first-aid',
      {
        id: 'pharmacy-health-wellness--family-planning-sexual-health',
        name: 'Sexual & Reproductive Health',
        categories: [
          'family-planning-sexual-health--condoms',
          'family-planning-sexual-health--pregnancy-and-ovulation-tests',
          ['family-planning-sexual-health--contraceptives-non-prescription', 'Contraceptives (Non-prescription)'],
          'family-planning-sexual-health--lubricants-and-intimate-health',
        ],
      },
      {
        id: 'pharmacy-health-wellness--home-test-kits',
        categories: [
          'home-test-kits--malaria-rapid-tests',
          ['home-test-kits--hiv-self-tests', 'HIV Self-Tests'],
          'home-test-kits--blood-sugar-and-cholesterol-tests',
          'home-test-kits--other-rapid-tests',
        ],
      },
      {
        id: 'pharmacy-health-wellness--pharmacy-personal-care-and-cosmetics',
        categories: [
          'pharmacy-personal-care-and-cosmetics--medicated-skin-care',
          'pharmacy-personal-care-and-cosmetics--hair-and-scalp-treatments',
          'pharmacy-personal-care-and-cosmetics--oral-and-dental-health',
        ],
      },
      {
        id: 'pharmacy-health-wellness--medical-devices-bp-machines-thermometers',
        name: 'Medical Devices',
        categories: [
          ['medical-devices-bp-machines-thermometers--bp-machines', 'BP Machines'],
          'medical-devices-bp-machines-thermometers--thermometers',
          ['medical-devices-bp-machines-thermometers--glucometers-and-test-s', 'Glucometers & Test Strips'],
          'medical-devices-bp-machines-thermometers--nebulizers-and-oxygen',
        ],
      },
      'pharmacy-health-wellness--personal-protection',
      {
        id: 'pharmacy-health-wellness--wellness',
        categories: ['wellness--weight-management', 'wellness--sleep-and-stress', 'wellness--immunity'],
      },
      'pharmacy-health-wellness--herbal-and-traditional-remedies',
      {
        id: 'pharmacy-health-wellness--pharmacy-packages-and-kits',
        categories: [
          'pharmacy-packages-and-kits--travel-health-kits',
          'pharmacy-packages-and-kits--family-medicine-kits',
        ],
      },
      'pharmacy-health-wellness--mobility-aids',
    ],
  },
];
