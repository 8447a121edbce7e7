import { alertsEnd } from '@marevo/ui';
import { getAuthToken } from '../api/clientSession';

/** Ends the alerts of a customer who has signed out of this phone. */
export const { endAlerts, finishEndingAlerts, noteSignIn } = alertsEnd({
  storageKey: 'marevo_consumer_alerts_not_ended',
  isSignedIn: () => getAuthToken() !== null,
});
