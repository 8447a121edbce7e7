import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { errorMessage } from '../../network/errorMessage';
import { arrivedAnyway } from '../../writes/arrivedAnyway';
import { isDefiniteRefusal } from '../../writes/isDefiniteRefusal';
import { useOneAction } from '../../writes/useOneAction';
import type { BdpDashboard } from './BdpDashboard';
import { type Applicant, type BdpState, mayApply } from './BdpState';
import { type InviteRequest, partnerCalls } from './inviteCalls';

interface Partner {
  /** Absent until the first answer. */
  state?: BdpState;
  /** Only of an active partner. */
  dashboard?: BdpDashboard;
  reading: boolean;
  error: string;
}

/** How the user stands as a partner, the dashboard of an active one, and the application to become one. */
export function useInvitationPartner(apiFetch: InviteRequest, base: string) {
  const calls = useMemo(() => partnerCalls(apiFetch, base), [apiFetch, base]);
  const [partner, setPartner] = useState<Partner>({ reading: true, error: '' });
  const { busy: applying, run } = useOneAction();
  /** Readings are numbered; one that a later one has overtaken changes nothing. */
  const newest = useRef(0);
  /** An application got no answer, and it is not known yet whether it arrived. */
  const unconfirmed = useRef(false);

  const change = useCallback((fields: Partial<Partner>) => setPartner((before) => ({ ...before, ...fields })), []);

  /** Answers the state, also when only the dashboard could not be read. */
  const load = useCallback(
    async (known?: BdpState): Promise<BdpState | undefined> => {
      const number = ++newest.current;
      const show = (fields: Partial<Partner>) => number === newest.current && change(fields);
      let state = known;
      show({ reading: true, error: '', dashboard: undefined });
      try {
        state ??= await calls.state();
        show({ state });
        if (state.bdp?.status === 'ACTIVE') show({ dashboard: await calls.dashboard() });
      } catch (error) {
        show({ error: errorMessage(error, 'Could not load Invite & Earn.') });
      }
      show({ reading: false });
      return state;
    },
    [calls, change],
  );

  useEffect(() => void load(), [load]);

  /** Brings the figures up to date after a withdrawal. Without an answer the last ones stay. */
  const refresh = useCallback(async () => {
    const number = newest.current;
    const dashboard = await calls.dashboard().catch(() => undefined);
    if (dashboard && number === newest.current) change({ dashboard });
  }, [calls, change]);

  const hasApplied = async () => {
    const now = await load();
    unconfirmed.current = !now;
    return now !== undefined && !mayApply(now);
  };

  /** The server takes no request id for an application, so one without an answer is looked for before the next. */
  const apply = (applicant: Applicant) =>
    run('apply', async () => {
      if (unconfirmed.current && ((await hasApplied()) || unconfirmed.current)) return;
      change({ error: '' });
      try {
        await load(await calls.apply(applicant));
      } catch (error) {
        // Also after a refusal: it may have been about an application that is there already.
        await arrivedAnyway(error, hasApplied, () => true).catch((failure: unknown) => {
          if (isDefiniteRefusal(failure)) unconfirmed.current = false;
          change({ error: errorMessage(failure, 'Could not send your application.') });
        });
      }
    });

  return {
    ...partner,
    applying,
    load: () => void load(),
    refresh,
    apply: (applicant: Applicant) => void apply(applicant),
    say: (error: string) => change({ error }),
  };
}
