import type { AssetFacts, AssetListing } from '../../../records/assetListing';
import { newId } from '../../../records/newId';
import { photoType, storeFile } from '../../../records/storedFile';
import { NUMBERS } from '../../../samples/assetQuestions';
import { Content } from '../../../server/answer';
import { record, text } from '../../../server/fields';
import { Refusal } from '../../../server/Refusal';
import type { World } from '../../../server/World';
import { checkVersion } from '../../version';
import { changeListing } from '../listings';

const CHANGEABLE = ['DRAFT', 'REJECTED', 'ACTIVE', 'UNCONFIRMED', 'PENDING_REVIEW'];

/** Refuses a change that the listing does not take now, or that was made on an older version. */
export function requireEditable(listing: AssetListing, expectedVersion: unknown): void {
  if (!CHANGEABLE.includes(listing.state)) throw new Refusal(409, 'This listing can’t be changed now.');
  checkVersion(listing, expectedVersion);
}

/** Changes a draft, which Marevo must then check anew. */
const edit = (listing: AssetListing, change: Partial<AssetListing>) =>
  changeListing(listing, { assistedReview: undefined, ...change });

function fact(name: string, sent: unknown): AssetFacts[string] {
  const answer = text(String(sent ?? ''));
  const range = NUMBERS[name];
  if (!answer || !range) return answer || null;
  const [least, most] = range;
  if (Number(answer) >= least && Number(answer) <= most) return Number(answer);
  throw new Refusal(400, `Check this number: ${name.replaceAll('_', ' ')}.`, { field: name });
}

function price(sent: unknown): string {
  const digits = text(String(sent ?? ''));
  if (/^\d{1,14}$/.test(digits) && Number(digits) > 0) return String(Number(digits));
  throw new Refusal(400, 'Enter a price in whole shillings.', { field: 'asking_price' });
}

/** Saves what a seller answered; what is not in the request stays. */
export function saveAnswers(listing: AssetListing, sent: Record<string, unknown>): void {
  const facts = Object.fromEntries(Object.entries(record(sent.spec)).map(([name, value]) => [name, fact(name, value)]));
  // The town of a property is among its facts; the town of a vehicle stands beside them.
  const placed: Record<string, unknown> = listing.vertical === 'PROPERTY' ? facts : sent;
  const change: Partial<AssetListing> = { facts: { ...listing.facts, ...facts } };
  for (const name of ['title', 'description'] as const) if (name in sent) change[name] = text(sent[name]);
  for (const name of ['town', 'district'] as const) if (name in placed) change[name] = text(placed[name]);
  if ('asking_price' in sent) change.askingPrice = price(sent.asking_price);
  if ('negotiable' in sent) change.negotiable = sent.negotiable === true;
  if (change.title === '') throw new Refusal(400, 'Give the listing a title.', { field: 'title' });
  edit(listing, change);
}

/** Keeps a photo that came in base64, and returns its link. */
export function storePicture(world: World, sent: unknown): string {
  const data = Buffer.from(text(sent), 'base64');
  const type = photoType(data);
  if (!type) throw new Refusal(422, 'Only JPEG and PNG photos can be added.');
  return storeFile(world, new Content(type, data));
}

const MOST_PHOTOS = 20;

export function addPhoto(world: World, listing: AssetListing, { slot, data }: Record<string, unknown>): void {
  if (listing.media.length >= MOST_PHOTOS) throw new Refusal(409, `A listing has up to ${MOST_PHOTOS} photos.`);
  if (!text(slot)) throw new Refusal(400, 'Say what the photo shows.');
  const photo = { media_id: newId('media'), kind: 'PHOTO', slot: text(slot), storage_key: storePicture(world, data) };
  edit(listing, { media: [...listing.media, photo as AssetListing['media'][number]] });
}

export function removePhoto(listing: AssetListing, id: unknown): void {
  if (!listing.media.some(({ media_id }) => media_id === id)) throw new Refusal(404, 'This photo was removed already.');
  edit(listing, { media: listing.media.filter(({ media_id }) => media_id !== id) });
}

/** A new paper takes the place of the one before. Papers are no part of the listing's version. */
export function addPaper(world: World, listing: AssetListing, sent: Record<string, unknown>): void {
  const category = text(sent.category);
  if (!category) throw new Refusal(400, 'Say which document this is.');
  const url = storePicture(world, sent.data);
  for (const paper of listing.papers) paper.revoked ||= paper.category === category;
  listing.papers.push({ id: newId('paper'), category, reviewState: 'UNDER_REVIEW', revoked: false, url });
}
