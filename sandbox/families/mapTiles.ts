import { mapDrawing } from '../samples/mapDrawing';
import { mapTile } from '../samples/mapTile';
import { Content } from '../server/answer';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';

const ROW = /^(\d+)(@2x)?$/;

/** The pictures of which a map is made, as the tile service addresses them. */
export const family: Family = {
  base: '/map/styles/v1/mapbox/streets-v12/tiles/256',
  open: {
    'GET /:zoom/:column/:row': ({ params, query, headers }) => {
      if (!query.access_token?.startsWith('pk.')) throw new Refusal(401, 'Not Authorized - Invalid Token');
      const [zoom, column] = [Number(params.zoom), Number(params.column)];
      const [, row, dense] = ROW.exec(params.row ?? '') ?? [];
      const isTile = [zoom, column, Number(row)].every(Number.isInteger) && Math.max(column, Number(row)) < 2 ** zoom;
      if (!isTile || column < 0) throw new Refusal(404, 'Tile not found');
      const square = { zoom, column, row: Number(row) };
      // Browsers say that they can show drawings. Phones can't show them, and get a picture.
      if (headers.accept?.includes('image/svg+xml')) return new Content('image/svg+xml', mapDrawing(square));
      return new Content('image/png', mapTile(square, dense ? 512 : 256));
    },
  },
};
