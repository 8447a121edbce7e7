import { get } from '../call';

export interface LatLng {
  lat: number;
  lng: number;
}

/** The area that holds a point. */
export interface PlaceArea {
  label?: string | null;
  wardId?: string | null;
}

interface ReverseAnswer {
  results?: { name?: string | null; address?: { formattedAddress?: string | null } | null }[] | null;
  area?: PlaceArea | null;
}

const readPlace = ({ lat, lng }: LatLng, more = '') =>
  get<ReverseAnswer | null>(`/consumer/mapping/reverse?lat=${lat}&lng=${lng}&limit=1${more}`);

export interface PlacePreview {
  label?: string;
  area?: PlaceArea;
}

/**
 * What lies at a point. If the server can't tell, this names nothing, since the place can be used without a name, too.
 */
export async function previewPlace(point: LatLng): Promise<PlacePreview> {
  try {
    const answer = await readPlace(point, '&include_area=1');
    const area = answer?.area ?? undefined;
    const first = answer?.results?.[0];
    return { label: area?.label || first?.address?.formattedAddress || first?.name || undefined, area };
  } catch {
    return {};
  }
}

/**
 * The address at a point, or the name of what stands there.
 * @public
 */
export async function reverseGeocode(point: LatLng): Promise<string | undefined> {
  try {
    const first = (await readPlace(point))?.results?.[0];
    return first?.address?.formattedAddress || first?.name || undefined;
  } catch {
    return undefined;
  }
}
