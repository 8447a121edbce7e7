import { formQuery, path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { NewDeliveryLocation, PudoStation, WholesaleDeliveryLocationList } from '../../records/DeliveryPlace';
import type { CounterAuthorization } from '../../records/Procurement';
import { getLive, post } from '../call';

export const listDeliveryLocations = () =>
  getLive<WholesaleDeliveryLocationList>('/merchants/wholesale/delivery-locations');

export const addDeliveryLocation = ({ label, address, latitude, longitude }: NewDeliveryLocation) =>
  post('/merchants/wholesale/delivery-locations', { label, address, latitude, longitude });

export const archiveDeliveryLocation = async (id: string) =>
  post(path`/merchants/wholesale/delivery-locations/${id}/archive`);

/** The pickup points, or those to which one shop sends its goods. */
export const listPudoStations = (wholesaler?: string) =>
  getLive<{ stations: PudoStation[] }>(`/merchants/wholesale/pudo-stations${formQuery({ wholesaler })}`);

/** A one-time code for help at the counter of a pickup point. */
export const issuePudoCounterAuthorization = (facilityId: string) =>
  withRecord(post<CounterAuthorization>('/merchants/wholesale/counter-authorizations', { facilityId }));
