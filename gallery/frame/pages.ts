import type { ComponentType } from 'react';

/** A file in `pages/ROOM/`: it shows all states of the control that it is named after. */
export interface GalleryPage {
  Page: ComponentType;
  /** A page that fills the window itself, such as a navigation shell, gets neither heading nor padding. */
  bare?: boolean;
}

// Each page is loaded when it is opened, so a page under construction never breaks the others.
const files = require.context('../pages', true, /\.tsx$/, 'lazy');

/** Addresses such as "controls/Button". */
export const PAGE_NAMES = files.keys().map((file) => file.slice('./'.length, -'.tsx'.length));

export const loadPage = (name: string) => files<Promise<GalleryPage>>(`./${name}.tsx`);
