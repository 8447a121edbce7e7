import type { BdpDashboard } from './BdpDashboard';
import type { Applicant, BdpState } from './BdpState';

/** Returns the parsed JSON, or null if there is none. A refusal fails with an error that carries its `status`. */
export type InviteRequest = (path: string, options?: { method?: 'POST' | 'DELETE'; body?: object }) => Promise<unknown>;

export function partnerCalls(apiFetch: InviteRequest, base: string) {
  return {
    state: () => answerOf<BdpState>(apiFetch(base)),
    dashboard: () => answerOf<BdpDashboard>(apiFetch(`${base}/dashboard`)),
    apply: (applicant: Applicant) => answerOf<BdpState>(apiFetch(`${base}/apply`, { method: 'POST', body: applicant })),
  };
}

/** Fails if the answer can't be read, such as a gateway's own page: it proves nothing. */
export async function answerOf<Answer>(call: Promise<unknown>): Promise<Answer> {
  const answer = await call;
  if (answer == null) throw new Error('No answer from Marevo. Check your connection and try again.');
  return answer as Answer;
}
