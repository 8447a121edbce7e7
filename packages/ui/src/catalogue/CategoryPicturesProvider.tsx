import { type ReactNode, useMemo } from 'react';
import { type CategoryPictures, CategoryPicturesContext } from './CategoryPicturesContext';

/** Gives every `CategoryPicture` below it the pictures that the app carries, and the server's address. */
export function CategoryPicturesProvider({ lookup, baseUrl, children }: CategoryPictures & { children: ReactNode }) {
  const pictures = useMemo(() => ({ lookup, baseUrl }), [lookup, baseUrl]);
  return <CategoryPicturesContext value={pictures}>{children}</CategoryPicturesContext>;
}
