import { SessionChangedError } from '@marevo/ui';
import { getAuthToken } from '../api/clientSession';
import { useAuth } from './MerchantAuthContext';

/** Returns a check for before a write: it fails if the client serves somebody else by now than the screen does. */
export function useSessionCheck() {
  const { session } = useAuth();
  return (text: string) => {
    if (!session || session.token !== getAuthToken()) throw new SessionChangedError(text);
  };
}
