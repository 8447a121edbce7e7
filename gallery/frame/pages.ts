import type { ComponentType } from 'react';

/** One page of the gallery: a file in `pages/` that exports it as `page`. The file's name is its address. */
export interface GalleryPage {
  title: string;
  /** The room of the code that the page shows, such as "controls". */
  room: string;
  /** A page that fills the window itself, such as a navigation shell, gets neither heading nor padding. */
  bare?: boolean;
  Page: ComponentType;
}

const files = require.context('../pages', false, /\.tsx$/);

const nameOf = (file: string) => file.replace(/^\.\/|\.tsx$/g, '');

export const PAGES: Record<string, GalleryPage> = Object.fromEntries(
  files.keys().map((file) => [nameOf(file), files<{ page: GalleryPage }>(file).page]),
);
