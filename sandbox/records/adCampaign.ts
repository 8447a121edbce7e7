import { newId } from './newId';

/** The promotion of one listing: for some days at one price, or paid by the tap. */
export interface AdCampaign {
  id: string;
  /** The customer who pays it. */
  ownerId: string;
  vertical: string;
  listingId: string;
  name: string;
  state: string;
  billingModel: 'FIXED_DURATION' | 'CPC';
  durationDays: number | null;
  /** The price, or the most that its taps may cost. */
  budget: number;
  startedAt?: string;
  /** How long buyers had seen the listing when its figures were last worked out. */
  shown?: { ms: number; lookedAt: number };
}

export function adCampaign(fields: Partial<AdCampaign> = {}): AdCampaign {
  return {
    id: newId('campaign'),
    ownerId: 'customer',
    vertical: 'C2C',
    listingId: 'item',
    name: 'Boost item',
    state: 'DRAFT',
    billingModel: 'FIXED_DURATION',
    durationDays: 7,
    budget: 10_000,
    ...fields,
  };
}
