import { existsSync, readdirSync } from 'node:fs';
import { dirname, join, parse } from 'node:path';
import { sandboxFolder } from '../server/loadFolder';

/** Where the picture of a category lies, if it has one: the sandbox shows those that the app carries. */
export const categoryPicture = (id: string): string =>
  join(sandboxFolder(), '..', 'packages', 'ui', 'assets', 'catalogue-thumbnails', `${id}.jpg`);

/** All categories that have a picture, also those in which nothing is sold. */
export const picturedCategories = (): string[] =>
  readdirSync(dirname(categoryPicture(''))).map((file) => parse(file).name);

/** Where the own picture of goods lies, if they have one. */
export const goodsPicture = (id: string): string => join(sandboxFolder(), 'pictures', 'goods', `${id}.jpg`);

export const pictureAddress = (id: string): string => `/category-images/nodes/${id}.webp`;

/** The address of the goods' own picture or, if they have none, of their category's. */
export const goodsPhoto = (id: string, categoryId: string): string =>
  pictureAddress(existsSync(goodsPicture(id)) ? id : categoryId);
