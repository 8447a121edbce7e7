/*
 * Reads, requests and moves the customer's appointments to see a vehicle or property. A move sends
 * back the version of the visit it was given, so the caller should pass the record it last read.
 */
import { path, query } from '@marevo/ui/client';
import type { AssetAppointment, VisitMove } from '../../records/assets/AssetAppointment';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { getLive, post } from '../call';

export const getAssetVisits = (vertical: AssetVertical) =>
  getLive<{ appointments?: AssetAppointment[] | null }>(`/consumer/assets/appointments${query({ vertical })}`);

interface VisitRequest {
  kind: 'VIEWING' | 'TEST_DRIVE';
  /** A time as `ugandaTime` writes it. */
  startsAt: string;
}

/**
 * Carries no version, since there is no appointment yet, and no key that would mark a second try
 * as the same request.
 */
export const requestAssetVisit = async (listingId: string, { kind, startsAt }: VisitRequest) =>
  post(path`/consumer/assets/listings/${listingId}/appointments`, { kind, starts_at: startsAt });

/** `startsAt` is the new time of a "RESCHEDULE_PROPOSED". */
export const moveAssetVisit = async (visit: AssetAppointment, move: VisitMove, startsAt?: string) =>
  post(path`/consumer/assets/appointments/${visit.appointment_id}`, {
    state: move,
    expected_version: visit.version,
    ...(move === 'RESCHEDULE_PROPOSED' && { starts_at: startsAt }),
  });
