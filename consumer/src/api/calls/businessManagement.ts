/*
 * Manages the staff and units of a business. One call reads the whole record, and the others post
 * a change to a single person or unit. Changes to what exists need the `version` from that record,
 * so it has to be read first.
 */
import { path } from '@marevo/ui/client';
import type { BusinessManagementRecord, NewBusinessUnit, StaffDuties } from '../../records/business/management';
import { getLive, post } from '../call';

export const getManagement = async (businessId: string) =>
  getLive<BusinessManagementRecord>(path`/consumer/businesses/${businessId}/management`);

// The answers to these writes hold nothing of use, so the record is read again after each.

export const inviteStaff = async (businessId: string, invitation: StaffDuties & { email: string }) =>
  post(path`/consumer/businesses/${businessId}/staff`, invitation);

/**
 * `action` decides what else is required: "UPDATE" must bring the full duties, while { version: 3,
 * action: 'REVOKE' } is complete.
 */
type StaffChange = { version: number } & ((StaffDuties & { action: 'UPDATE' }) | { action: 'REVOKE' });

export const changeStaff = async (businessId: string, personId: string, change: StaffChange) =>
  post(path`/consumer/businesses/${businessId}/staff/${personId}`, change);

export const addUnit = async (businessId: string, unit: NewBusinessUnit) =>
  post(path`/consumer/businesses/${businessId}/units`, unit);

export const editUnit = async (businessId: string, unitId: string, change: NewBusinessUnit & { version: number }) =>
  post(path`/consumer/businesses/${businessId}/units/${unitId}`, change);

/**
 * Closing posts to "archive" and does not delete the unit's address.
 */
export const closeUnit = async (businessId: string, unitId: string, version: number) =>
  post(path`/consumer/businesses/${businessId}/units/${unitId}/archive`, { version });
