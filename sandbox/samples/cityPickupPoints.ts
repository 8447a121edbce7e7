import type { PickupPoint } from '../records/pickupPoint';
import { slug } from './slug';

/** Parts of Kampala, from the centre outwards. */
const PLACES = [
  ...['Makerere', 'Mulago', 'Kamwokya', 'Old Kampala', 'Kikuubo', 'Nakivubo', 'Mengo', 'Namirembe', 'Nankulabye'],
  ...['Kololo', 'Kasubi', 'Bwaise', 'Kalerwe', 'Katwe', 'Nsambya', 'Kibuli', 'Rubaga', 'Naguru', 'Kawaala', 'Ndeeba'],
  ...['Lungujja', 'Kyebando', 'Makindye', 'Nakawa', 'Bugolobi', 'Muyenga', 'Kisaasi', 'Kawempe', 'Natete', 'Kazo'],
  ...['Namungoona', 'Lubya', 'Kansanga', 'Kiwatule', 'Mbuya', 'Kyambogo', 'Mpererwe', 'Busega', 'Najjanankumbi'],
  ...['Lukuli', 'Kulambiro', 'Kyanja', 'Bunga', 'Buziga', 'Kitintale', 'Luzira', 'Banda', 'Zana', 'Salaama', 'Ggaba'],
  ...['Nansana', 'Najjera', 'Naalya', 'Kireka', 'Munyonyo', 'Lubowa'],
];

/** Together with the others, sixty in Kampala. They lie on a spiral that begins near Wandegeya. */
export const CITY_PICKUP_POINTS: PickupPoint[] = PLACES.map((place, index) => {
  const [angle, distance] = [index * 2.4, 0.0008 + 0.0012 * index];
  return {
    id: `pudo-${slug(place)}`,
    name: `${place} Pickup Point`,
    address: `${place}, at the main junction`,
    cityId: 'kampala',
    latitude: 0.3326 + distance * Math.sin(angle),
    longitude: 32.5686 + distance * Math.cos(angle),
    receivesFrom: [],
  };
});
