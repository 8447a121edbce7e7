import { accountKey } from '../../api/clientSession';
import type { PersonalListing } from '../../records/selling/PersonalListing';
import { accountVault } from '../../session/accountVault';
import { vaultKeeper } from '../../session/vaultKeeper';
import { isPhotoThere } from '../../shared/keptPhoto';
import { holdsChanges } from '../save/listingDifference';
import { isUnsaved, type ListingForm } from './listingForm';
import { listingValues } from './listingValues';

// Cheap phones end the app behind the camera, and agents go on to the next customer. So the phone keeps what a seller has
// not saved yet, until they give it up.

/** Under which name the phone keeps the form of a listing, by its id, or of a new "part" or "item". */
export const listingOwner = (name: string) => accountKey(`listing ${name}`);

const vaultOf = (owner: string) => accountVault('marevo_unsaved_listing_v1_', owner);

async function readKeptListing(owner: string): Promise<ListingForm | undefined> {
  try {
    const form: Partial<ListingForm> | null = JSON.parse((await vaultOf(owner).get()) ?? 'null');
    return form?.changes && form.photos ? (form as ListingForm) : undefined;
  } catch {
    return undefined;
  }
}

interface KeptListing {
  /** The name under which the phone keeps the form. */
  owner: string;
  form?: ListingForm;
}

interface KeptFor {
  /** The listing that is opened, unless it is a new one. */
  listingId?: string;
  /** Reads that listing. */
  read: () => Promise<PersonalListing>;
  newOwners: readonly string[];
}

/**
 * Returns what the seller has left unsaved on a screen. Unsaved new items count, too: one may have become the opened
 * listing, if the app ended after its draft was made and before all had arrived.
 */
export async function findKeptListing(owner: string, { listingId, read, newOwners }: KeptFor): Promise<KeptListing> {
  const form = await readKeptListing(owner);
  if (form || !listingId) return { owner, form };
  const begun = await Promise.all(newOwners.map(async (one) => ({ owner: one, form: await readKeptListing(one) })));
  const known = begun.find((one) => one.form?.listingId === listingId);
  if (known) return known;
  // The app may even have ended before it was told which draft it had made.
  const untold = begun.filter((one) => one.form?.isTried && !one.form.listingId);
  const listing = untold.length > 0 ? await read().catch(() => undefined) : undefined;
  const maker = untold.find((one) => listing && one.form && isMadeOf(listing, one.form));
  return maker?.form ? { ...maker, form: { ...maker.form, listingId } } : { owner };
}

function isMadeOf(listing: PersonalListing, { changes }: ListingForm): boolean {
  const { categoryId, title, price, condition } = listingValues(changes, undefined, false);
  return listing.state === 'DRAFT' && holdsChanges(listing, { categoryId, title, price, condition });
}

/** A new item that its seller has broken off, and of which Marevo has made no draft as far as the phone knows. */
export interface BegunListing {
  isPart: boolean;
  form: ListingForm;
}

export async function readBegunListings(): Promise<readonly BegunListing[]> {
  const kept = await Promise.all(
    [false, true].map(async (isPart) => {
      const form = await readKeptListing(listingOwner(isPart ? 'part' : 'item'));
      return form && !form.listingId ? [{ isPart, form: await withPhotosLeft(form) }] : [];
    }),
  );
  return kept.flat().filter(({ form }) => isUnsaved(form));
}

/** Updates the form that the phone keeps after its seller has left, unless another form has taken its place. */
export async function keepLeft(owner: string, form: ListingForm): Promise<void> {
  const kept = await readKeptListing(owner);
  if (kept?.clientRequestId === form.clientRequestId) await vaultOf(owner).set(JSON.stringify(form));
}

/** The form with the photos that the phone still has. If some are gone, the seller goes on at the step for photos. */
export async function withPhotosLeft(form: ListingForm): Promise<ListingForm> {
  const isThere = await Promise.all(form.photos.map(isPhotoThere));
  const photos = form.photos.filter((_, place) => isThere[place]);
  return photos.length === form.photos.length ? form : { ...form, photos, hasLostPhotos: true, step: 1 };
}

/** Keeps the newest form of one screen. */
export const listingKeeper = (owner: string) => ({ owner, keep: vaultKeeper<ListingForm>(vaultOf(owner)) });
