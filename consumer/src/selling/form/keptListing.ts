import { accountVault } from '../../session/accountVault';
import type { ListingForm } from './listingForm';

// Cheap phones end the app behind the camera. So the phone keeps what a seller has not saved yet, until they leave it.

const vaultOf = (owner: string) => accountVault('marevo_unsaved_listing_v1_', owner);

export async function readKeptListing(owner: string): Promise<ListingForm | undefined> {
  const text = await vaultOf(owner).get();
  const form: Partial<ListingForm> | null = JSON.parse(text ?? 'null');
  return form?.changes && form.photos ? (form as ListingForm) : undefined;
}

/** Keeps the newest form of one screen. What changes while the phone writes follows in one go. */
export function listingKeeper(owner: string) {
  let isWriting = false;
  let next: { form?: ListingForm } | undefined;
  const write = async () => {
    isWriting = true;
    while (next) {
      const { form } = next;
      next = undefined;
      // The form on screen goes on without: nothing can be done about a full phone here.
      await (form ? vaultOf(owner).set(JSON.stringify(form)) : vaultOf(owner).remove()).catch(() => undefined);
    }
    isWriting = false;
  };
  return (form?: ListingForm): void => {
    next = { form };
    if (!isWriting) void write();
  };
}
