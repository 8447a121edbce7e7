import { settings } from '@marevo/device';

export const MAPBOX_STYLE = 'mapbox/streets-v12';

/** The address of one tile; `plain` is the one for screens of low density, which loads faster. */
export function mapboxTileUrl(token: string, zoom: number, column: number, row: number, plain = false): string {
  const columns = 2 ** zoom;
  const wrapped = ((column % columns) + columns) % columns;
  const tile = `${zoom}/${wrapped}/${row}${plain ? '' : '@2x'}`;
  return `${settings.mapAddress}/styles/v1/${MAPBOX_STYLE}/tiles/256/${tile}?access_token=${encodeURIComponent(token)}`;
}
