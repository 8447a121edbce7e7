import { randomUUID } from 'node:crypto';
import { APP_NAMES, type AppKey } from '../records/appKey';
import { type GooglePerson, googlePeopleIn } from '../records/googlePerson';
import type { Call } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { flow } from './flow';

const RETURN_ADDRESSES: Record<AppKey, string> = {
  CUSTOMER: 'marevo://google-auth',
  MERCHANT: 'marevo-merchants://google-auth',
  RIDER: 'marevo-delivery://google-auth',
  OPERATOR: 'marevo-operations://google-auth',
  PARTNER_ORG_USER: 'marevo-pudo://google-auth',
  MAREVO_AGENT: 'marevo-agents://google-auth',
};
const LOCAL_PAGE = /^https?:\/\/(localhost|127\.0\.0\.1)(:\d+)?(\/|$)/;

interface RoundTrip {
  app: AppKey;
  returnUri: string;
  /** The signed-in account that asks to be linked with Google; undefined for a sign-in. */
  accountId: string | undefined;
  /** The person for whom each returned code stands; undefined if Google's page was cancelled. */
  codes: Map<string, GooglePerson | undefined>;
}

/** The app holds one token and the browser the other, so a code is of use only to the app that asked. */
const forApp = flow<RoundTrip>();
const forBrowser = flow<RoundTrip>();

function appOf(value: unknown): AppKey {
  const app = text(value);
  if (app in APP_NAMES) return app as AppKey;
  throw new Refusal(400, 'This app cannot sign in.', { field: 'app' });
}

export function beginGoogle({ world, address, body }: Call, accountId?: string) {
  const app = appOf(body.app);
  const returnUri = text(body.returnUri);
  if (returnUri !== RETURN_ADDRESSES[app] && !LOCAL_PAGE.test(returnUri)) {
    throw new Refusal(400, 'Google may not send anybody to this return address.', { field: 'returnUri' });
  }
  const roundTrip: RoundTrip = { app, returnUri, accountId, codes: new Map() };
  return {
    finishToken: forApp.begin(world, roundTrip),
    authorizationUrl: `${address}/google-accounts/${forBrowser.begin(world, roundTrip)}`,
  };
}

function returnAddress({ returnUri }: RoundTrip, key: string, value: string): string {
  const address = new URL(returnUri);
  address.searchParams.set(key, value);
  return address.href;
}

/** Where each choice on Google's page leads. */
export function googleChoices(world: World, browserToken: string | undefined) {
  const roundTrip = forBrowser.read(world, browserToken);
  const leadsTo = (person?: GooglePerson) => {
    const code = randomUUID();
    roundTrip.codes.set(code, person);
    return returnAddress(roundTrip, 'marevo_google_code', code);
  };
  return {
    appName: APP_NAMES[roundTrip.app],
    people: googlePeopleIn(world).map((person) => ({ person, address: leadsTo(person) })),
    cancel: leadsTo(),
    failure: returnAddress(roundTrip, 'error', 'server_error'),
  };
}

/** Ends the round trip and returns the person who was chosen; nobody if it was cancelled. */
export function finishGoogle({ world, body }: Call, accountId?: string): { app: AppKey; person?: GooglePerson } {
  const { app, codes, accountId: asker } = forApp.read(world, body.finishToken);
  const code = text(body.returnCode);
  if (asker !== accountId || !codes.has(code)) {
    throw new Refusal(400, 'Google sign-in could not be completed. Start again.');
  }
  forApp.finish(world, body.finishToken);
  return { app, person: codes.get(code) };
}
