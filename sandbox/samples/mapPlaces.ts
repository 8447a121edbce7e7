import { WARD_PLACES } from './wardPoints';

/** Latitude and longitude, as roughly as a map needs them. */
export type Point = readonly [latitude: number, longitude: number];

type Places = Record<string, Point>;

/** Where the map has room for one name only, it shows the one that stands first here. */
export const CITIES: Places = {
  Kampala: [0.316, 32.582],
  Gulu: [2.775, 32.299],
  Mbarara: [-0.607, 30.659],
  Mbale: [1.08, 34.175],
  Arua: [3.02, 30.911],
  'Fort Portal': [0.661, 30.275],
  Lira: [2.25, 32.9],
  Hoima: [1.432, 31.352],
  Soroti: [1.715, 33.611],
  Jinja: [0.438, 33.204],
  Masaka: [-0.334, 31.736],
  Entebbe: [0.058, 32.466],
};

export const TOWNS: Places = {
  Mukono: [0.353, 32.755],
  Kabale: [-1.248, 29.99],
  Tororo: [0.69, 34.18],
  Moroto: [2.534, 34.665],
  Kitgum: [3.278, 32.887],
  Kasese: [0.183, 30.083],
  Masindi: [1.674, 31.715],
  Luwero: [0.849, 32.473],
  Kotido: [2.98, 34.133],
  Adjumani: [3.378, 31.791],
  Mityana: [0.418, 32.023],
  Iganga: [0.609, 33.469],
  Nebbi: [2.478, 31.089],
  Bushenyi: [-0.541, 30.188],
  Kalangala: [-0.31, 32.25],
  Wakiso: [0.404, 32.459],
  Kisoro: [-1.285, 29.685],
  Ntungamo: [-0.88, 30.264],
  Rukungiri: [-0.79, 29.925],
  Apac: [1.976, 32.535],
  Kamuli: [0.947, 33.12],
  Kumi: [1.461, 33.936],
  Busia: [0.466, 34.09],
  Bugiri: [0.571, 33.742],
  Kapchorwa: [1.4, 34.45],
  Kayunga: [0.703, 32.889],
  Mpigi: [0.225, 32.314],
  Rakai: [-0.708, 31.404],
  Pader: [2.88, 33.085],
  Buikwe: [0.338, 33.011],
};

/** Parts of Kampala that are no wards of their own here, from the centre outwards. */
export const KAMPALA_PARTS: Places = {
  Makerere: [0.3333, 32.5681],
  Mulago: [0.338, 32.576],
  Kamwokya: [0.345, 32.588],
  'Old Kampala': [0.3165, 32.568],
  Kikuubo: [0.3133, 32.5745],
  Nakivubo: [0.311, 32.578],
  Mengo: [0.3035, 32.564],
  Namirembe: [0.3145, 32.559],
  Nankulabye: [0.326, 32.558],
  Kololo: [0.332, 32.592],
  Kasubi: [0.33, 32.552],
  Bwaise: [0.35, 32.559],
  Kalerwe: [0.35, 32.572],
  Katwe: [0.3, 32.574],
  Nsambya: [0.301, 32.587],
  Kibuli: [0.3085, 32.596],
  Rubaga: [0.302, 32.553],
  Naguru: [0.34, 32.606],
  Kawaala: [0.338, 32.545],
  Ndeeba: [0.294, 32.565],
  Lungujja: [0.311, 32.541],
  Kyebando: [0.358, 32.579],
  Makindye: [0.279, 32.587],
  Nakawa: [0.329, 32.613],
  Bugolobi: [0.317, 32.62],
  Muyenga: [0.293, 32.613],
  Kisaasi: [0.366, 32.599],
  Kawempe: [0.377, 32.56],
  Natete: [0.301, 32.531],
  Kazo: [0.358, 32.548],
  Namungoona: [0.347, 32.537],
  Lubya: [0.329, 32.535],
  Kansanga: [0.287, 32.607],
  Kiwatule: [0.365, 32.621],
  Mbuya: [0.327, 32.629],
  Kyambogo: [0.345, 32.629],
  Mpererwe: [0.393, 32.58],
  Busega: [0.306, 32.518],
  Najjanankumbi: [0.282, 32.568],
  Lukuli: [0.268, 32.595],
  Kulambiro: [0.376, 32.611],
  Kyanja: [0.386, 32.597],
  Bunga: [0.273, 32.62],
  Buziga: [0.258, 32.611],
  Kitintale: [0.314, 32.635],
  Luzira: [0.301, 32.645],
  Banda: [0.353, 32.638],
  Zana: [0.265, 32.56],
  Salaama: [0.25, 32.587],
  Ggaba: [0.26, 32.631],
  Nansana: [0.364, 32.529],
  Najjera: [0.38, 32.629],
  Naalya: [0.368, 32.641],
  Kireka: [0.348, 32.65],
  Munyonyo: [0.241, 32.619],
  Lubowa: [0.24, 32.564],
};

const ALL: Places = { ...KAMPALA_PARTS, ...WARD_PLACES, ...TOWNS, ...CITIES };

/** The point of a place, for things of which only the place's name is known. */
export function pointOf(place: string): Point {
  const point = ALL[place];
  if (!point) throw new Error(`The map has no ${place}.`);
  return point;
}

/**
 * The name that stands nearest to a point on the map of Kampala. Its ward won't do: wards are larger than what people
 * call a place.
 */
export function partOfKampala([latitude, longitude]: Point): string {
  const wayTo = ([north, east]: Point) => Math.hypot(latitude - north, longitude - east);
  const places = Object.entries({ ...WARD_PLACES, ...KAMPALA_PARTS });
  return places.reduce((nearest, place) => (wayTo(place[1]) < wayTo(nearest[1]) ? place : nearest))[0];
}
