import type { Row } from './categories';

/** What people sell to each other, besides the parts below. */
export const USED_MARKET: Row[] = [
  [
    'mobile-phones-accessories',
    'Phones & Tablets',
    [
      [
        'mobile-phones-accessories--smartphones',
        'Smartphones',
        [
          ['smartphones--android-smartphones', 'Android Smartphones'],
          ['smartphones--iphones', 'iPhones'],
        ],
      ],
      ['mobile-phones-accessories--feature-phones', 'Feature Phones'],
      ['mobile-phones-accessories--tablets', 'Tablets', [['tablets--android-tablets', 'Android Tablets']]],
      ['mobile-phones-accessories--power-banks', 'Power Banks'],
    ],
  ],
  [
    'computers-office-equipment',
    'Computers & Office',
    [
      [
        'computers-office-equipment--laptops',
        'Laptops',
        [
          ['laptops--student-laptops', 'Student Laptops'],
          ['laptops--business-laptops', 'Business Laptops'],
        ],
      ],
      [
        'computers-office-equipment--printers-scanners-ink',
        'Printers, Scanners & Ink',
        [['printers-scanners-ink--printers', 'Printers']],
      ],
    ],
  ],
  [
    'electronics',
    'Electronics',
    [
      ['electronics--televisions', 'Televisions', [['televisions--smart-tvs', 'Smart TVs']]],
      ['electronics--audio-and-speakers', 'Audio & Speakers', [['audio-and-speakers--home-theatres', 'Home Theatres']]],
      ['electronics--radios', 'Radios'],
    ],
  ],
  [
    'home-appliances',
    'Home Appliances',
    [
      [
        'home-appliances--refrigerators-and-freezers',
        'Fridges & Freezers',
        [['refrigerators-and-freezers--single-door-refrigerators', 'Single-Door Fridges']],
      ],
      ['home-appliances--cookers-and-ovens', 'Cookers & Ovens', [['cookers-and-ovens--gas-cookers', 'Gas Cookers']]],
      ['home-appliances--sewing-machines', 'Sewing Machines'],
      ['home-appliances--kettles-and-flasks', 'Kettles & Flasks'],
      ['home-appliances--fans', 'Fans'],
    ],
  ],
  [
    'furniture',
    'Furniture',
    [
      ['furniture--sofas', 'Sofas & Chairs'],
      [
        'furniture--beds',
        'Beds',
        [
          ['beds--double-beds', 'Double Beds'],
          ['beds--double-decker-beds', 'Double-Decker Beds'],
        ],
      ],
      ['furniture--mattresses', 'Mattresses'],
      [
        'furniture--dining-tables-and-chairs',
        'Dining Tables & Chairs',
        [['dining-tables-and-chairs--dining-sets', 'Dining Sets']],
      ],
      ['office-furniture--office-desks', 'Desks'],
    ],
  ],
  ['home-kitchen', 'Home & Kitchen'],
  [
    'fashion-clothing',
    'Fashion',
    [
      [
        'fashion-clothing--mens-clothing',
        "Men's Clothing",
        [
          ['mens-clothing--suits', 'Suits'],
          ['mens-clothing--kanzus', 'Kanzus'],
        ],
      ],
      [
        'fashion-clothing--womens-clothing',
        "Women's Clothing",
        [
          ['womens-clothing--gomesis', 'Gomesis'],
          ['womens-clothing--dresses-and-gowns', 'Dresses & Gowns'],
        ],
      ],
      [
        'fashion-clothing--childrens-clothing',
        "Children's Clothing",
        [['childrens-clothing--school-uniforms', 'School Uniforms']],
      ],
    ],
  ],
  [
    'shoes-bags-accessories',
    'Shoes, Bags & Accessories',
    [
      ['shoes-bags-accessories--mens-shoes', "Men's Shoes", [['mens-shoes--formal-shoes', 'Formal Shoes']]],
      ['shoes-bags-accessories--handbags', 'Handbags', [['handbags--shoulder-bags', 'Shoulder Bags']]],
    ],
  ],
  [
    'baby-kids-maternity',
    'Baby, Kids & Maternity',
    [
      [
        'baby-kids-maternity--prams-and-carriers',
        'Prams & Carriers',
        [['prams-and-carriers--prams-and-strollers', 'Prams & Strollers']],
      ],
      ['baby-kids-maternity--cots-and-bedding', 'Cots & Bedding', [['cots-and-bedding--baby-cots', 'Baby Cots']]],
    ],
  ],
  [
    'sports-fitness',
    'Sports & Fitness',
    [
      ['sports-fitness--bicycles', 'Bicycles', [['bicycles--mountain-bikes', 'Mountain Bikes']]],
      // People who sell a bicycle look for its parts here, too.
      ['automotive-motorcycle--bicycle-parts', 'Bicycle Parts'],
    ],
  ],
  [
    'books-stationery',
    'Books & Stationery',
    [
      [
        'books-stationery--school-books',
        'School Books',
        [['school-books--secondary-school-books', 'Secondary School Books']],
      ],
      ['books-stationery--novels', 'Novels'],
    ],
  ],
  ['toys-games', 'Toys & Games'],
  ['musical-instruments', 'Musical Instruments'],
  ['garden-and-outdoor', 'Garden & Outdoor'],
  [
    'hardware-building-materials--tools-equipment',
    'Tools & Machines',
    [
      ['tools-equipment--hand-tools', 'Hand Tools'],
      ['tools-equipment--power-tools', 'Power Tools'],
      ['tools-equipment--ladders-and-scaffolding', 'Ladders & Scaffolding'],
      ['industrial-tools-and-machinery--welding-equipment', 'Welding Equipment'],
      ['industrial-tools-and-machinery--compressors-and-pumps', 'Compressors & Pumps'],
      ['solar-backup-power--generators', 'Generators'],
    ],
  ],
];

/** Parts for all that drives, and what belongs to them. */
export const USED_PARTS: Row[] = [
  [
    'automotive-motorcycle--motorcycle-boda-boda-parts',
    'Motorcycle & Boda-Boda Parts',
    [
      ['motorcycle-boda-boda-parts--engine-parts', 'Engine Parts'],
      ['motorcycle-boda-boda-parts--brakes-and-clutch', 'Brakes & Clutch'],
      ['motorcycle-boda-boda-parts--chains-sprockets-and-gears', 'Chains, Sprockets & Gears'],
      ['motorcycle-boda-boda-parts--electrical-and-lights', 'Electrical & Lights'],
      ['motorcycle-boda-boda-parts--body-parts-and-seats', 'Body Parts & Seats'],
    ],
  ],
  [
    'automotive-motorcycle--motorcycle-accessories-helmets',
    'Motorcycle Accessories & Helmets',
    [
      ['motorcycle-accessories-helmets--helmets', 'Helmets'],
      ['motorcycle-accessories-helmets--riding-gear-and-reflectors', 'Riding Gear & Reflectors'],
      ['motorcycle-accessories-helmets--motorcycle-accessories', 'Motorcycle Accessories'],
    ],
  ],
  [
    'automotive-motorcycle--car-parts',
    'Car Parts',
    [
      ['car-parts--engine-parts', 'Engine Parts'],
      ['car-parts--brakes-and-suspension', 'Brakes & Suspension'],
      ['car-parts--filters', 'Filters'],
      ['car-parts--electrical-and-lighting', 'Electrical & Lighting'],
      ['car-parts--body-parts-and-mirrors', 'Body Parts & Mirrors'],
    ],
  ],
  [
    'automotive-motorcycle--car-accessories',
    'Car Accessories',
    [
      ['car-accessories--car-electronics', 'Car Electronics'],
      ['car-accessories--seat-covers-and-mats', 'Seat Covers & Mats'],
      ['car-accessories--car-safety-and-emergency', 'Car Safety & Emergency'],
    ],
  ],
  [
    'automotive-motorcycle--tyres-tubes',
    'Tyres & Tubes',
    [
      ['tyres-tubes--car-tyres', 'Car Tyres'],
      ['tyres-tubes--motorcycle-tyres', 'Motorcycle Tyres'],
      ['tyres-tubes--tubes', 'Tubes'],
    ],
  ],
  [
    'automotive-motorcycle--oils-lubricants',
    'Oils & Lubricants',
    [
      ['oils-lubricants--engine-oil', 'Engine Oil'],
      ['oils-lubricants--brake-and-gear-fluids', 'Brake & Gear Fluids'],
      ['oils-lubricants--grease', 'Grease'],
    ],
  ],
  ['automotive-motorcycle--car-care', 'Car Care'],
  ['automotive-motorcycle--bicycle-parts', 'Bicycle Parts'],
  ['automotive-motorcycle--truck-and-heavy-vehicle-parts', 'Truck & Heavy Vehicle Parts'],
];
