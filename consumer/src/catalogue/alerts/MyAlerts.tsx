/*
 * Puts the alerts on a titled screen, with no wish filled in.
 */
import { Screen } from '@marevo/ui';
import { WantedAlerts } from './WantedAlerts';

export const MyAlerts = () => (
  <Screen title="My alerts">
    <WantedAlerts />
  </Screen>
);
