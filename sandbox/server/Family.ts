import type { IncomingHttpHeaders } from 'node:http';
import type { Account } from '../records/account';
import type { AssistanceContext } from '../records/assistanceContext';
import type { Session } from '../records/session';
import type { World } from './World';

export interface Call {
  world: World;
  /** Where the caller reaches this world, for addresses in answers. */
  address: string;
  params: Record<string, string>;
  query: Record<string, string | undefined>;
  headers: IncomingHttpHeaders;
  body: Record<string, unknown>;
}

/** Who calls, from the bearer token; and the customer's context when the call is made for a customer. */
export interface SignedIn {
  session: Session;
  account: Account;
  assistance: AssistanceContext | undefined;
}

export type Route = `${'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'} /${string}`;

/**
 * What a handler returns is the JSON answer, or an empty record if it returns nothing. To refuse a call, it throws a
 * `Refusal`.
 */
export type OpenRoutes = Record<Route, (call: Call) => unknown>;
export type SignedInRoutes = Record<Route, (call: Call, who: SignedIn) => unknown>;

/** The paths that begin alike. Each file of `families/` exports one as `family`. */
export interface Family {
  base: string;
  /** For everybody. */
  open?: OpenRoutes;
  /** Only with a valid bearer token. */
  signedIn?: SignedInRoutes;
}

/** A start state. Each file of `situations/` exports one as `situation`; those of one name add up, in file order. */
export interface Situation {
  name: string;
  start: (world: World) => void;
}
