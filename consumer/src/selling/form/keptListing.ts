import { accountVault } from '../../session/accountVault';
import { vaultKeeper } from '../../session/vaultKeeper';
import { isPhotoThere } from '../../shared/keptPhoto';
import type { ListingForm } from './listingForm';

// Cheap phones end the app behind the camera. So the phone keeps what a seller has not saved yet, until they leave it.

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
  /** Who keeps it. */
  owner: string;
  form?: ListingForm;
}

/**
 * What the seller has left unsaved on a screen. What was begun as a new item may have become the listing that is opened
 * now: its draft was made, and then the app ended before all had arrived.
 */
export async function findKeptListing(
  owner: string,
  { listingId, newOwners }: { listingId?: string; newOwners: readonly string[] },
): Promise<KeptListing> {
  const form = await readKeptListing(owner);
  if (form || !listingId) return { owner, form };
  const begun = await Promise.all(newOwners.map(async (one) => ({ owner: one, form: await readKeptListing(one) })));
  return begun.find((one) => one.form?.listingId === listingId) ?? { owner };
}

/** Brings up to date what a seller has left, unless something else has taken its place. */
export async function keepLeft(owner: string, form: ListingForm): Promise<void> {
  const kept = await readKeptListing(owner);
  if (kept?.clientRequestId === form.clientRequestId) await vaultOf(owner).set(JSON.stringify(form));
}

/** The form with the photos that the phone still has. Where some are gone, its seller goes on at the photos. */
export async function withPhotosLeft(form: ListingForm): Promise<ListingForm> {
  const isThere = await Promise.all(form.photos.map(isPhotoThere));
  const photos = form.photos.filter((_, place) => isThere[place]);
  return photos.length === form.photos.length ? form : { ...form, photos, hasLostPhotos: true, step: 1 };
}

/** Keeps the newest form of one screen. */
export const listingKeeper = (owner: string) => ({ owner, keep: vaultKeeper<ListingForm>(vaultOf(owner)) });
