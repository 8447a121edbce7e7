import type { AssetGroup } from './AssetGroup';

/** In the order in which people see them. */
export const MOTOR_GROUPS: AssetGroup[] = [
  { label: 'Cars', kinds: 'CAR,SUV', icon: 'category-auto', photoId: 'vehicles--cars' },
  { label: 'Motorcycles', kinds: 'MOTORCYCLE', icon: 'bike', photoId: 'motors-discovery-motorcycle' },
  { label: 'Tricycles', kinds: 'TRICYCLE', icon: 'bike', photoId: 'motors-discovery-tricycle' },
  { label: 'Pickups & vans', kinds: 'PICKUP,VAN', icon: 'category-auto', photoId: 'cars--pick-ups' },
  {
    label: 'Trucks & buses',
    kinds: 'TRUCK,BUS,COMMERCIAL_VEHICLE',
    icon: 'truck',
    photoId: 'vehicles--trucks-and-commercial-vehicles',
  },
  {
    label: 'Heavy equipment',
    kinds: 'CONSTRUCTION_EQUIPMENT',
    icon: 'category-tools',
    photoId: 'motors-discovery-heavy-equipment',
  },
  {
    label: 'Other vehicles',
    kinds: 'OTHER_VEHICLE',
    icon: 'category-auto',
    photoId: 'motors-discovery-other-vehicles',
  },
];
