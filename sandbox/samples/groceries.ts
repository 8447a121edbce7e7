import type { Row } from './goods';

/** What customers call out every day. */
export const GROCERIES: Row[] = [
  ['Dry beans 1 kg', 'grains-flour-cereals--beans-and-peas', { kasozi: 4_500, 'pece-traders': 3_800 }],
  ['Groundnuts 1 kg', 'grains-flour-cereals--groundnuts-and-simsim', { owino: 7_500 }],
  ['Wheat flour 2 kg', 'grains-flour-cereals--wheat-flour', { kasozi: 9_500 }],
  ['Spaghetti 500 g', 'grains-flour-cereals--pasta-and-noodles', { kasozi: 3_500 }],
  ['Salt 1 kg', 'salt-and-seasoning--salt', { kasozi: 1_800, 'pece-traders': 1_700 }],
  ['Coffee 250 g', 'sugar-tea-and-coffee--coffee', { kasozi: 12_500 }],
  ['Cola soft drink 500 ml', 'beverages--soda', { kasozi: 2_000, 'pece-traders': 2_000 }],
  ['Drinking water 1.5 litres', 'beverages--bottled-water', { kasozi: 2_000 }],
  ['Mango juice 1 litre', 'beverages--juice', { kasozi: 5_500 }],
  ['Laundry soap 1 kg', 'cleaning-supplies--detergents-and-soap', { kasozi: 7_500, 'pece-traders': 7_000 }],
  ['Washing powder 1 kg', 'laundry-supplies--washing-powder', { kasozi: 9_000 }],
  ['Toilet paper, 10 rolls', 'cleaning-supplies--toilet-paper', { owino: 11_000 }],
  ['Bucket 20 litres, red or blue', 'cleaning-supplies--buckets', { owino: 13_000 }],
  ['Jerrycan 20 litres', 'basins-and-buckets--jerrycans', { owino: 10_000 }],
  ['Candles, 6 pieces', 'candles-and-lamps--candles', { kasozi: 3_000 }],
  ['Mosquito net for a double bed', 'mosquito-nets-and-pest-control--mosquito-nets', { owino: 25_000 }],
  ['Bathing soap 175 g', 'bath-and-body--soaps', { kasozi: 3_500 }],
  ['Toothpaste 100 ml', 'oral-care--toothpaste', { kasozi: 5_000 }],
  ['Petroleum jelly 250 ml', 'skin-care--petroleum-jelly', { kasozi: 6_000 }],
  ['Baby diapers, 30 pieces', 'diapers-and-wipes--disposable-diapers', { owino: 28_000 }],
  ['Exercise books, 12 pieces', 'books-stationery--exercise-books', { owino: 12_000 }],
  ['Pens, 10 pieces', 'books-stationery--pens-and-pencils', { owino: 5_000 }],
];
