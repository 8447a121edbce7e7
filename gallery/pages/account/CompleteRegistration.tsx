/*
 * Shows the screen that completes a registration in one state at a time, chosen by tab. Each entry
 * of STATES pairs a request function, which plays the server, with the params that the screen
 * starts from. Host hands the request to the account kit and renders the real screen with those
 * params. Most requests come from `signUp`; the two states about regions bring their own, since
 * there the lists themselves must hang or fail.
 */
import { MarevoCompleteRegistration, Tabs } from '@marevo/ui';
import { type ComponentProps, useState } from 'react';
import { AccountSample, SampleFrame, useSampleAccountKit } from '../../frame/AccountSample';

type Request = Parameters<typeof useSampleAccountKit>[0];
type Params = ComponentProps<typeof AccountSample>['params'];

/**
 * No unit belongs to KARAMOJA, so that region leaves nothing to choose below it. The draft of
 * "Long texts" starts there while it still names Wakiso, a unit of another region.
 */
const lists = {
  regions: [
    { region: 'CENTRAL', name: 'Central' },
    { region: 'KARAMOJA', name: 'Karamoja (without districts here)' },
  ],
  units: [
    { unitId: 'wakiso', region: 'CENTRAL', name: 'Wakiso', type: 'DISTRICT' },
    { unitId: 'kampala', region: 'CENTRAL', name: 'Kampala', type: 'CITY' },
  ],
};
const session = { token: 't', actor: { type: 'MAREVO_AGENT', id: 'agent-1' }, expiresAt: '2100-01-01T00:00:00Z' };

/**
 * The message stands on the error and in its body, as in the errors of a real call. `body` adds
 * further fields, such as the name of the input that was refused.
 */
const refusal = (status: number, message: string, body = {}) =>
  Object.assign(new Error(message), { status, body: { message, ...body } });

/** Answers with the lists, and answers a sign-up with `answer`. */
const signUp =
  (answer: unknown): Request =>
  async (path) => {
    // The lists come at once and whatever `answer` is, so the form can be filled in even where the
    // sign-up is going to fail.
    if (path.endsWith('/administrative-units')) return lists;
    await new Promise((resolve) => setTimeout(resolve, 800));
    // An Error is thrown and anything else returned, so one parameter covers both outcomes.
    if (answer instanceof Error) throw answer;
    return answer;
  };

/**
 * Stands in `google` and in each saved draft, which marks them as parts of the same registration.
 * Keep them equal.
 */
const identity = 'a'.repeat(64);
const google = { googleSignupToken: 'g', email: 'sarah.namutebi@example.com', registrationIdentity: identity };
const details = {
  fullName: 'Sarah Namutebi',
  dateOfBirth: '1999-04-09',
  phoneNumber: '+256701234567',
  region: 'CENTRAL',
  administrativeUnitId: 'wakiso',
};
/**
 * `savedAt` is taken when the module loads, so the draft is always recent; a fixed date would grow
 * older with time.
 */
const filled: Params = {
  google,
  registrationDraft: { identity, email: google.email, savedAt: Date.now(), details },
};
const codeRefused = refusal(400, 'This invitation code is not valid. Check it, or leave it empty.', {
  field: 'invitationCode',
});

interface State {
  request: Request;
  params?: Params;
  app?: Parameters<typeof useSampleAccountKit>[1];
}

const LONG = 'nakibuuka.margaret-josephine.tradingcompany@wholesale-market.example.co.ug';

/**
 * Each key is the tab's label, the sample's name and the React key of Host at once. A request that
 * never settles holds "Loading regions" in its waiting state.
 */
const STATES: Record<string, State> = {
  New: { request: signUp(session), params: { google: { ...google, fullName: 'Sarah Namutebi' } } },
  Restored: { request: signUp(session), params: filled },
  'Long texts': {
    request: signUp(refusal(403, `${LONG} can't open an account: it was closed on the wish of its owner.`)),
    params: {
      google: { ...google, email: LONG },
      registrationDraft: {
        identity,
        email: LONG,
        savedAt: Date.now(),
        details: { ...details, fullName: 'Nakibuuka Margaret Josephine Nalwanga Ssemakula', region: 'KARAMOJA' },
      },
    },
  },
  'Loading regions': { request: () => new Promise(() => undefined), params: { google } },
  'Regions failed': { request: () => Promise.reject(new Error('No connection')), params: { google } },
  'Code refused': { request: signUp(codeRefused), params: filled },
  'Google expired': { request: signUp(refusal(410, 'This step has expired.')), params: filled },
  'Not an agent': { request: signUp({ ...session, actor: { type: 'CUSTOMER', id: 'c' } }), params: filled },
  'No Google account': { request: signUp(session) },
  "Customers' app": { request: signUp(refusal(503, 'Try later.')), params: filled, app: 'CUSTOMER' },
};

export function Page() {
  const [name, setName] = useState('New');
  const state = STATES[name];
  return (
    <>
      <Tabs
        tabs={Object.keys(STATES).map((label) => ({ key: label, label }))}
        active={name}
        onChange={setName}
        accessibilityLabel="State"
      />
      {state && <Host key={name} name={name} {...state} />}
    </>
  );
}

/**
 * The caller's `key` mounts a new Host for each state, so no component state carries over from the
 * tab before. The hook runs here, above the screen, so the kit has this state's request by the
 * time the screen renders.
 */
function Host({ name, request, params, app }: State & { name: string }) {
  useSampleAccountKit(request, app);
  return (
    <AccountSample name={name} params={params}>
      <MarevoCompleteRegistration Frame={SampleFrame} />
    </AccountSample>
  );
}
