/*
 * Chooses sample photos for a vehicle or property from the pictures of categories and goods. The
 * kind selects an ordered list of slots, and the index decides how many of them are kept: 1 +
 * ((index + 3) % 4), which gives 4, 1, 2, 3 for the indexes 0 to 3 and then repeats. A shorter
 * list simply gives fewer, and a kind without a list gives none. The same kind and index lead to
 * the same photos and ids each time.
 */
import type { AssetPhoto } from '../records/assetListing';
import { pictureAddress } from './categoryPicture';

/** A slot, and the category or the goods whose picture stands in it. */
type Picture = [slot: string, category: string];

/**
 * Placed after the front view in the lists below. Lists are cut from the end, so the tyres are the
 * first to go.
 */
const CAR_PARTS: Picture[] = [
  ['FRONT_SEATS', 'car-accessories--seat-covers-and-mats'],
  ['ENGINE_BAY', 'car-parts--engine-parts'],
  ['TYRES', 'tyres-tubes--car-tyres'],
];
const TRUCK_PARTS: Picture[] = [
  ['ENGINE_BAY', 'truck-and-heavy-vehicle-parts--truck-engine-parts'],
  ['TYRES', 'tyres-tubes--truck-tyres'],
];
/**
 * For homes; these slots follow the EXTERIOR one.
 */
const ROOMS: Picture[] = [
  ['INTERIOR', 'sofas--sofa-sets'],
  ['BEDROOM', 'beds--double-beds'],
  ['KITCHEN', 'wardrobes-and-cabinets--kitchen-cabinets'],
];
const OFFICE: Picture[] = [['INTERIOR', 'furniture--office-furniture']];

/**
 * The first entry survives each cut, so it should be the view that shows the whole thing. Slots
 * must differ within a list, because media_id is made of kind, index and slot. CAR is absent here:
 * picturesOf builds its list.
 */
const PICTURES: Record<string, Picture[]> = {
  SUV: [['FRONT', 'cars--suvs-and-4x4'], ...CAR_PARTS],
  MOTORCYCLE: [
    ['FRONT', 'vehicles--motorcycles'],
    ['TYRES', 'tyres-tubes--motorcycle-tyres'],
  ],
  TRICYCLE: [['FRONT', 'vehicles--tuk-tuks-and-three-wheelers']],
  PICKUP: [['FRONT', 'cars--pick-ups'], ...CAR_PARTS],
  VAN: [['FRONT', 'cars--vans-and-minibuses'], ...CAR_PARTS],
  TRUCK: [['FRONT', 'trucks-and-commercial-vehicles--trucks-and-lorries'], ...TRUCK_PARTS],
  COMMERCIAL_VEHICLE: [['FRONT', 'trucks-and-commercial-vehicles--tippers'], ...TRUCK_PARTS],
  BUS: [['FRONT', 'trucks-and-commercial-vehicles--buses'], ...TRUCK_PARTS],
  CONSTRUCTION_EQUIPMENT: [['FRONT', 'excavator']],
  OTHER_VEHICLE: [['FRONT', 'vehicles--tractors-and-heavy-equipment']],
  BOAT: [['FRONT', 'boat']],

  LAND: [['LAND_VIEW', 'property--land-and-plots']],
  RESIDENTIAL_PLOT: [['LAND_VIEW', 'land-and-plots--residential-plots']],
  AGRICULTURAL_LAND: [['LAND_VIEW', 'land-and-plots--agricultural-land']],
  COMMERCIAL_LAND: [['LAND_VIEW', 'land-and-plots--commercial-land']],
  HOUSE: [['EXTERIOR', 'houses-and-apartments-for-sale--houses-for-sale'], ...ROOMS],
  APARTMENT: [['EXTERIOR', 'houses-and-apartments-for-sale--apartments-for-sale'], ...ROOMS],
  COMMERCIAL_BUILDING: [['EXTERIOR', 'commercial-property--shops-and-offices'], ...OFFICE],
  DEVELOPMENT: [['SITE', 'houses-and-apartments-for-sale--apartments-for-sale']],
  ESTATE: [['SITE', 'property--houses-and-apartments-for-sale']],
  DEVELOPMENT_UNIT: [['EXTERIOR', 'houses-and-apartments-for-sale--apartments-for-sale'], ...ROOMS],
  INVESTMENT_PROPERTY: [['EXTERIOR', 'commercial-property--warehouses'], ...OFFICE],
};

/**
 * Picked by index % 5. Car 6 gets the second picture and, as 1 + (9 % 4) is 2, two photos: the
 * front and the seats.
 */
const CARS = ['silver-car', 'cars--saloon-cars', 'white-car', 'blue-car', 'grey-car'];

/** Cars come in five colours. */
const picturesOf = (kind: string, index: number): Picture[] =>
  kind === 'CAR' ? [['FRONT', CARS[index % CARS.length] ?? ''], ...CAR_PARTS] : (PICTURES[kind] ?? []);

/** One to four photos of a thing of this kind. */
export const assetPhotos = (kind: string, index: number): AssetPhoto[] =>
  picturesOf(kind, index)
    .slice(0, 1 + ((index + 3) % 4))
    .map(([slot, category]) => ({
      media_id: `${kind}-${index}-${slot}`.toLowerCase(),
      kind: 'PHOTO',
      slot,
      storage_key: pictureAddress(category),
    }));
