import { ApiError } from '@marevo/ui/client';
import { arrivedAnyway, isOutcomeUnclear } from '@marevo/ui/writes';
import { deleteMyAccount, findMyAccount } from '../../api/calls/account';
import { rejectSession } from '../../api/sessionRejection';
import { forgetOnPhone } from './forgetOnPhone';

/** The server knows no account by this sign-in. */
const isGone = (error: unknown) => error instanceof ApiError && error.status === 401;

/** Deletes the customer's account, then what this phone keeps of them. That needs the sign-in, so it ends last. */
export async function deleteAccount(signOut: () => void): Promise<void> {
  const end = await deleteMyAccount().then(
    () => signOut,
    async (error) => {
      // An earlier try has deleted it, or the sign-in had ended before.
      if (isGone(error)) return rejectSession;
      await arrivedAnyway(error, () => findMyAccount().then(() => false, isGone), isOutcomeUnclear);
      return signOut;
    },
  );
  await forgetOnPhone();
  end();
}
