/*
 * Gives reading and invalidating the alerts one shared key.
 */
import { queryOptions } from '@tanstack/react-query';
import { listWantedAlerts } from '../../api/calls/wanted';

export const wantedAlertsQuery = queryOptions({ queryKey: ['wanted'], queryFn: listWantedAlerts });
