import type { FurtherFields } from '../server/furtherFields';

/** Fields of some vehicles, plots and deals that no service of the sandbox knows. */
export const TOLD_OF_ASSETS: FurtherFields[] = [
  {
    path: '/consumer/assets/listings/*',
    where: { listing: { listingId: 'toyota-harrier-2009' } },
    fields: {
      stale: 'The seller has not confirmed for two months that it is still for sale.',
      listing: {
        vehicle: {
          trim: '240G',
          registration_year: 2017,
          mechanical_issues: 'The gearbox is slow when it is cold',
          repairs: 'New shock absorbers in 2024',
        },
      },
    },
  },
  {
    path: '/consumer/assets/listings/*',
    where: { listing: { listingId: 'plot-kampala' } },
    fields: {
      listing: {
        property: {
          village_locality: 'Kisowera zone',
          parish_ward: 'Bukoto II',
          locationNote: 'The exact place is shown once a visit is confirmed.',
        },
      },
    },
  },
  {
    path: '/consumer/assets/leads/lead-house*',
    where: { body: 'Yes. When would you like to see it?' },
    fields: { warning: 'Never pay before you have seen the house and its papers.' },
  },
  {
    path: '/consumer/assets/deals/deal-refunded/checkout',
    where: { settlementState: 'REFUNDED' },
    fields: { motor: { refundMoves: [{ id: 'refund-tvs', state: 'SUCCEEDED', amount: '3500000' }] } },
  },
];
