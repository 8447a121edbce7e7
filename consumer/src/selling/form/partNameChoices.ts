/*
 * Offers ready names for a part out of one fixed table, keyed by category id. The ids are plain
 * strings here, so the type check doesn't notice a misspelt or outdated key: that category merely
 * ends up without names. A name may stand under several categories, as "Brake pads" does for
 * motorcycles and cars, so a name alone doesn't tell the category. Each name has at least the 3
 * letters that the title check in listingChecks.ts asks for, and a new one should keep to that.
 */
import { lookUp } from '@marevo/ui';

/** What parts of a category are commonly called. */
const NAMES: Record<string, string[]> = {
  'motorcycle-boda-boda-parts--engine-parts': ['Piston', 'Cylinder', 'Spark plug', 'Engine', 'Carburettor'],
  'motorcycle-boda-boda-parts--brakes-and-clutch': ['Brake pads', 'Brake shoes', 'Brake cable', 'Clutch plate'],
  'motorcycle-boda-boda-parts--chains-sprockets-and-gears': ['Chain', 'Sprocket', 'Chain and sprocket set', 'Gear'],
  'motorcycle-boda-boda-parts--electrical-and-lights': ['Headlight', 'Tail light', 'Battery', 'Indicator'],
  'motorcycle-boda-boda-parts--body-parts-and-seats': ['Seat', 'Side mirror', 'Mudguard', 'Fuel tank'],
  'motorcycle-accessories-helmets--helmets': ['Helmet'],
  'motorcycle-accessories-helmets--riding-gear-and-reflectors': ['Reflector', 'Riding gloves', 'Reflective jacket'],
  'motorcycle-accessories-helmets--motorcycle-accessories': ['Phone holder', 'Motorcycle cover', 'Motorcycle lock'],
  'car-parts--engine-parts': ['Engine', 'Piston', 'Spark plug', 'Water pump', 'Timing belt'],
  'car-parts--brakes-and-suspension': ['Brake pads', 'Brake disc', 'Shock absorber', 'Ball joint', 'Brake shoes'],
  'car-parts--filters': ['Oil filter', 'Air filter', 'Fuel filter', 'Cabin filter'],
  'car-parts--electrical-and-lighting': ['Battery', 'Alternator', 'Starter motor', 'Headlight', 'Tail light'],
  'car-parts--body-parts-and-mirrors': ['Side mirror', 'Bumper', 'Car door', 'Bonnet', 'Windscreen'],
  'car-accessories--car-electronics': ['Car radio', 'Car charger', 'Reverse camera', 'Car speaker'],
  'car-accessories--seat-covers-and-mats': ['Seat cover', 'Floor mat', 'Boot mat'],
  'car-accessories--car-safety-and-emergency': ['Warning triangle', 'Fire extinguisher', 'Jump leads', 'First aid kit'],
  'tyres-tubes--car-tyres': ['Car tyre'],
  'tyres-tubes--motorcycle-tyres': ['Motorcycle tyre'],
  'tyres-tubes--tubes': ['Inner tube'],
  'oils-lubricants--engine-oil': ['Engine oil'],
  'oils-lubricants--brake-and-gear-fluids': ['Brake fluid', 'Gear oil', 'Transmission fluid'],
  'oils-lubricants--grease': ['Grease'],
  'automotive-motorcycle--car-care': ['Car shampoo', 'Car wax', 'Car polish', 'Cleaning cloth'],
  'automotive-motorcycle--bicycle-parts': [
    'Bicycle chain',
    'Bicycle tyre',
    'Bicycle brake',
    'Bicycle pedal',
    'Bicycle seat',
  ],
  'automotive-motorcycle--truck-and-heavy-vehicle-parts': [
    'Truck brake pad',
    'Truck filter',
    'Truck mirror',
    'Truck shock absorber',
    'Truck engine part',
  ],
};

/**
 * "car-parts--filters" gives its four names, from "Oil filter" to "Cabin filter". A category that
 * isn't found gives an empty list, so callers need no check for undefined. That list is a new
 * array on each call, so comparing two of them by identity fails.
 */
export const partNameChoices = (categoryId: string): readonly string[] => lookUp(NAMES, categoryId) ?? [];
