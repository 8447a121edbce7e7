/** Where a tile of the Build or the Health home leads. "connect": nowhere, until the server's categories are there. */
export type CategoryTileDestination =
  { kind: 'group'; groupId: string } | { kind: 'listings'; categoryId: string; title: string } | { kind: 'connect' };

export interface TilePlace {
  /** On the page of a group, and not on the marketplace's home. */
  inGroup: boolean;
  /** The server's categories are on screen, and the phone is online. */
  live: boolean;
}
