/** The side of an icon by where it stands; a tile's fills most of the tile. */
export const iconSize = { inText: 16, inField: 20, alone: 24, inTile: 40 } as const;

/** The tile before a record's name. */
export const TILE_SIDE = 48;
