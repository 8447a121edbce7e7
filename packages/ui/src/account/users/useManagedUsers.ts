import { useCallback, useEffect, useRef, useState } from 'react';
import { errorMessage } from '../../network/errorMessage';
import { useOneAction } from '../../writes/useOneAction';
import type { ManagedUser, ManageUsersApi } from './manageUsersApi';

/** The users of an account, and changes to them, each followed by a fresh list. */
export function useManagedUsers(api: ManageUsersApi) {
  const [users, setUsers] = useState<ManagedUser[]>();
  const [error, setError] = useState<string>();
  const { busy, run } = useOneAction();
  const current = useRef(api);

  const load = useCallback(async () => {
    try {
      const list = await api.list();
      // Another account may be shown by now.
      if (current.current !== api) return;
      setUsers(list);
      setError(undefined);
    } catch (failure) {
      if (current.current === api) setError(errorMessage(failure, 'Could not load users'));
    }
  }, [api]);

  useEffect(() => {
    current.current = api;
    void load();
  }, [api, load]);

  const change = async (call: () => Promise<unknown>) => {
    setError(undefined);
    try {
      await call();
    } catch (failure) {
      return setError(errorMessage(failure, 'Action failed'));
    }
    await load();
  };

  return {
    users,
    error,
    busy,
    /** Does nothing while another change runs. */
    change: (call: () => Promise<unknown>) => void run('change', () => change(call)),
    /** Runs even during another change, since the user can choose a role at any time. */
    changeRole: async (id: string, role: string) => {
      const call = () => change(() => api.update(id, { role }));
      if (!(await run('load', call))) await call();
    },
  };
}
