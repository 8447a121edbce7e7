/*
 * Ties the shared ending of alerts to this app's storage key and token.
 */
import { alertsEnd } from '@marevo/ui';
import { bearerToken } from './bearerToken';

export const { endAlerts, finishEndingAlerts, noteSignIn } = alertsEnd({
  storageKey: 'marevo.agents.alerts_not_ended',
  isSignedIn: () => Boolean(bearerToken()),
});
