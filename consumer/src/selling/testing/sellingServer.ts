/*
 * Plays the selling endpoints for tests, with one listing held in memory. The entries of `answers`
 * read and replace `server.listing`, so a test can save, add photos and submit in turn and see
 * each result in the next read. `change` is the one way by which an existing listing gets new
 * fields, and it raises the version each time.
 */
import { type Answers, refusal, type SentCall } from '@marevo/ui/testing';
import type { PersonalListing } from '../../records/selling/PersonalListing';

export const LISTING = '/consumer/selling/listings/l1';

export const savedListing = (fields: Partial<PersonalListing> = {}): PersonalListing => ({
  listing_id: 'l1',
  state: 'DRAFT',
  version: 4,
  title: 'Brake pads',
  description: 'Used part: Brake pads.',
  price: '50000.00',
  condition: 'USED',
  category_id: 'brakes',
  facts: {},
  photos: [{ photo_id: 'p1', url: '/p1.jpg' }],
  origin: { station_id: 's1', name: 'Ntinda' },
  ...fields,
});

/**
 * A category with children only groups others; just the lowest ones can hold a listing.
 */
export const node = (id: string, name: string, children: object[] = []) => ({
  id,
  name,
  children,
  listable: children.length === 0,
});

/** A server that holds one listing, and refuses changes of an older version. */
export function sellingServer(listing?: PersonalListing) {
  const server = { listing, requestId: '' };
  const change = (fields: Partial<PersonalListing>) => {
    if (!server.listing) throw new Error('There is no listing.');
    // The version is set after `fields`, so a caller can't override it. A missing version counts
    // as 0 and becomes 1.
    server.listing = { ...server.listing, ...fields, version: (server.listing.version ?? 0) + 1 };
    return server.listing;
  };
  // The round trip through JSON drops undefined fields. Otherwise a change of the price alone
  // would wipe the title when it is spread over the listing.
  const fieldsOf = ({ title, description, price }: SentCall['body']) =>
    JSON.parse(JSON.stringify({ title, description, price }));
  const work = {
    create: ({ body }: SentCall) => {
      // A second create makes no second listing. It returns the one held, and `recovered_request`
      // tells whether the same request made it.
      if (server.listing) return { ...server.listing, recovered_request: body.clientRequestId === server.requestId };
      server.requestId = body.clientRequestId;
      server.listing = savedListing({ ...fieldsOf(body), version: 1, photos: [] });
      return server.listing;
    },
    // With version 4 held, a change that expects 4 leads to 5; the same change sent again is
    // refused with 409.
    change: ({ body }: SentCall) =>
      body.expectedVersion === server.listing?.version ? change(fieldsOf(body)) : refusal(409, 'Changed elsewhere.'),
    addPhoto: () =>
      change({
        photos: [...(server.listing?.photos ?? []), { photo_id: `new-${server.listing?.version}`, url: '/n.jpg' }],
      }),
  };
  const answers: Answers = {
    'GET /consumer/selling/categories': {
      tree: [node('automotive-motorcycle', 'Parts', [node('brakes', 'Brakes')])],
      conditions: ['NEW', 'USED'],
      photo_min: 1,
      photo_max: 8,
      platform_fee_percent: 5,
    },
    'GET /catalogue/tree': { vertical: 'MARKET', categories: [node('toys', 'Toys')] },
    'GET /consumer/selling/categories/brakes/questions': { category_id: 'brakes', questions: [] },
    'GET /consumer/selling/pudos/saved': { options: [{ station_id: 's1', name: 'Ntinda', operational: true }] },
    // A function, because `change` replaces the object: a fixed value would go on showing the
    // first listing.
    [`GET ${LISTING}`]: () => server.listing,
    'POST /consumer/selling/listings': work.create,
    [`PATCH ${LISTING}`]: work.change,
    [`POST ${LISTING}/photos`]: work.addPhoto,
    [`POST ${LISTING}/submit`]: () => change({ state: 'PENDING_REVIEW' }),
    [`POST ${LISTING}/assisted-review`]: {},
  };
  return { server, change, work, answers };
}
