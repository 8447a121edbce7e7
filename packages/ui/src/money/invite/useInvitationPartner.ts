import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { errorMessage } from '../../network/errorMessage';
import { useNetworkStatus } from '../../network/useNetworkStatus';
import { useOnReturn } from '../../network/useOnReconnect';
import { useAppActive } from '../../surroundings/useAppActive';
import type { SentForm } from '../../writes/forms/SentForm';
import { useRecordWork } from '../../writes/records/useRecordWork';
import type { BdpDashboard } from './BdpDashboard';
import { type Applicant, type BdpState, mayApply } from './BdpState';
import { type InviteRequest, partnerCalls } from './inviteCalls';

interface Partner {
  /** Absent until the first answer. */
  state?: BdpState;
  /** Only for an active partner. */
  dashboard?: BdpDashboard;
  reading: boolean;
  error: string;
}

interface PartnerOptions {
  apiFetch: InviteRequest;
  base: string;
  owner: string;
  /** The wallet of an active partner stands below, and calls `refresh` whenever it is read. */
  hasWallet: boolean;
}

/** How the user stands as a partner, the dashboard of an active one, and the application to become one. */
export function useInvitationPartner({ apiFetch, base, owner, hasWallet }: PartnerOptions) {
  const calls = useMemo(() => partnerCalls(apiFetch, base), [apiFetch, base]);
  const [partner, setPartner] = useState<Partner>({ reading: true, error: '' });
  const { write, noteRead, busy: applying, failureOf } = useRecordWork(`invitation partner ${owner} ${base}`);
  /** The number of the newest reading. One that a later one has overtaken changes nothing. */
  const newest = useRef(0);
  const refreshings = useRef(0);

  const change = useCallback((fields: Partial<Partner>) => setPartner((before) => ({ ...before, ...fields })), []);

  /** Returns the state, even if the dashboard could not be read. */
  const load = useCallback(
    async (known?: BdpState): Promise<BdpState | undefined> => {
      const number = ++newest.current;
      const show = (fields: Partial<Partner>) => number === newest.current && change(fields);
      let state = known;
      show({ reading: true, error: '', dashboard: undefined });
      try {
        state ??= await calls.state();
        show({ state });
        noteRead(state);
        if (state.bdp?.status === 'ACTIVE') show({ dashboard: await calls.dashboard() });
      } catch (error) {
        show({ error: errorMessage(error, 'Could not load Invite & Earn.') });
      }
      show({ reading: false });
      return state;
    },
    [calls, change, noteRead],
  );

  useEffect(() => void load(), [load]);

  /** Brings the figures up to date with the wallet. Without an answer the last ones stay. */
  const refresh = useCallback(async () => {
    const number = newest.current;
    const refreshing = ++refreshings.current;
    const dashboard = await calls.dashboard().catch(() => undefined);
    if (!dashboard || number !== newest.current || refreshing !== refreshings.current) return;
    // If there were no figures, the error said that they could not be read. Now it is over.
    setPartner((before) => ({ ...before, dashboard, error: before.dashboard ? before.error : '' }));
  }, [calls]);

  // Reads again, since people may have joined while the user shared the link in another app, or had no connection.
  const { online } = useNetworkStatus();
  useOnReturn(useAppActive() && online, () => {
    if (hasWallet && partner.state?.bdp?.status === 'ACTIVE') return;
    void (partner.dashboard ? refresh() : load());
  });

  /**
   * An application is final: the server takes no request id for it and shows none of its words, so a corrected one
   * can't follow.
   */
  const apply = (applicant: Applicant, form: SentForm) => {
    let answer: BdpState | undefined;
    change({ error: '' });
    return write({
      name: 'apply',
      sends: applicant,
      form,
      send: async () => {
        answer = await calls.apply(applicant);
        return answer;
      },
      read: async () => {
        const now = await load(answer);
        if (!now) throw new Error('The state is not known.');
        return now;
      },
      isDone: (now) => !mayApply(now),
      isFinal: true,
      failureText: 'Could not send your application.',
    });
  };

  return {
    ...partner,
    error: failureOf() ?? partner.error,
    applying,
    load: () => void load(),
    refresh,
    apply,
    say: (error: string) => change({ error }),
  };
}
