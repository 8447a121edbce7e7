/*
 * Turns an untyped answer about categories into tiles, or into null. The buyer and area are
 * settled first by farmAnswer, then the level of the tree is matched to the question, and the
 * children become tiles one by one.
 */
import { isCount, isFilled, isTextOrNull, recordOf, rowsOf } from '../strictFields';
import { type FarmQuestion, farmAnswer } from './farmAnswer';

export interface FarmCategoryTile {
  id: string;
  name: string;
  image_url: string | null;
  offer_count: number;
  has_children: boolean;
}

export interface CategoryQuestion extends FarmQuestion {
  /** The category whose parts are asked for. */
  categoryId?: string;
}

/** The categories that were asked for; null if any part of the answer is malformed. */
export function parseFarmBuyCategories(answer: unknown, question: CategoryQuestion) {
  const found = farmAnswer(answer, question);
  if (!found) return null;
  const { record, scope } = found;
  const { node, buyer_city: city, children } = record;
  // The top level must come with a node of null; a missing node is undefined and does not pass.
  // For categoryId 'seeds' the node must carry the id 'seeds'.
  const isAsked = question.categoryId === undefined ? node === null : recordOf(node)?.id === question.categoryId;
  const tiles = rowsOf(children, tileOf);
  return isAsked && tiles && isTextOrNull(city) ? { tiles, city, scope } : null;
}

function tileOf(entry: unknown): FarmCategoryTile | null {
  // An entry that is no record becomes an empty object, so it fails the checks below instead of
  // throwing here.
  const { id, name, image_url, offer_count, has_children } = recordOf(entry) ?? {};
  const isInForm =
    isFilled(id) &&
    isFilled(name) &&
    isTextOrNull(image_url) &&
    isCount(offer_count) &&
    typeof has_children === 'boolean';
  return isInForm ? { id, name, image_url, offer_count, has_children } : null;
}
