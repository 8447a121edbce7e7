// Category pictures, for the roots of the feature packages and their catalogue screens.

export type { CatalogueNode } from './CatalogueNode';
export { CataloguePhoto } from './CataloguePhoto';
export { CategoryPicture } from './CategoryPicture';
export type { CatalogueThumbnailEntry } from './CategoryPicturesContext';
export { CategoryPicturesProvider } from './CategoryPicturesProvider';
export { categoryPicturePlan } from './categoryPicturePlan';
export { isBundledDefault } from './isBundledDefault';
export { StoreCategoryGrid } from './StoreCategoryGrid';
export { Tile } from './Tile';
export { TilePlaceholders, TileRows } from './TileRows';
