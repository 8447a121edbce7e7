import { createContext } from 'react';
import type { ImageSourcePropType } from 'react-native';

/** A category's picture that the app carries itself. */
export interface CatalogueThumbnailEntry {
  source: ImageSourcePropType;
  /** Where the server keeps the same picture, which then need not be loaded. */
  defaultPath: string;
}

export interface CategoryPictures {
  lookup: (nodeId: string) => CatalogueThumbnailEntry | undefined;
  /** Asked at each use: the address can change while the app runs. */
  baseUrl: () => string;
}

export const CategoryPicturesContext = createContext<CategoryPictures>({
  lookup: () => undefined,
  baseUrl: () => '',
});
