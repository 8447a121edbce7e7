/*
 * Starts one application for each known partner kind and stores them as the account's list.
 */
import type { Account } from '../records/account';
import { applicationsIn, type PartnerApplication } from '../records/partnerApplication';
import type { World } from '../server/World';
import { PARTNER_KINDS } from '../services/partners/partnerKinds';
import { startApplication } from '../services/partners/startApplication';

/**
 * Kinds may name the same thing differently, so every application gets all of these names.
 */
const NAMES = {
  ownershipType: 'INDIVIDUAL',
  legalName: 'Ruth Akello',
  tradingName: 'Akello Foods',
  fullName: 'Ruth Akello',
  businessName: 'Akello Foods',
  facilityName: 'Akello Foods',
  organizationName: 'Akello Foods',
};

/** One application of each kind, all of them in the same state. */
export function addApplications(
  world: World,
  account: Account,
  fields: (kind: string) => Partial<PartnerApplication>,
): void {
  // `data` is split off so that the caller's answers are merged over the names; left in `rest`, it
  // would be replaced as a whole by the `data` that follows. The caller can also override the
  // version.
  const started = [...PARTNER_KINDS.keys()].map((kind) => {
    const { data, ...rest } = fields(kind);
    return startApplication(account, kind, { version: 2, ...rest, data: { ...NAMES, ...data } });
  });
  applicationsIn(world).set(account.id, started);
}
