import { stateOf } from '../server/World';

/** Somebody with a Google account, who may or may not have an account of the platform. */
export interface GooglePerson {
  name: string;
  email: string;
  /** Tells developers on Google's page what choosing this person shows. */
  hint: string;
}

export const googlePeopleIn = stateOf<GooglePerson[]>(() => []);

export function googlePerson(fields: Partial<GooglePerson> = {}): GooglePerson {
  return { name: 'Grace Nakato', email: 'grace.nakato@example.com', hint: 'An agent', ...fields };
}
