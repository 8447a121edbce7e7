/*
 * Builds three approved sample professionals, two for MOTORS and one for PROPERTY, by handing
 * partial records to professional(). Between them they cover different cases: priced, quoted and
 * free services, a personal and a business entry, full, limited and no availability, and proof of
 * identity that is verified or not. Fields that an entry leaves out, such as the availability of
 * the vehicle inspector, are left to professional(). The papers come from the two helpers above
 * the list, and each list of service districts includes the base district.
 */
import { type Professional, professional } from '../records/professional';

/**
 * Makes a credential that counts as verified. The id is built from kind and title, in lower case
 * with hyphens for spaces: LICENCE and "Practising certificate" give
 * "licence-practising-certificate". The same kind and title therefore give the same id for
 * different professionals, so the id is unique at most within one person's papers. Without an
 * issuer the key is still there, with the value undefined.
 */
const verified = (kind: string, title: string, issuer?: string) => ({
  credentialId: `${kind}-${title}`.toLowerCase().replaceAll(' ', '-'),
  kind,
  title,
  issuer,
  isVerified: true,
});

/**
 * One object used by the first two professionals. The garage spreads it into a new object to set
 * isVerified to false; setting it on this constant would change the others as well.
 */
const IDENTITY = verified('IDENTITY', 'National ID');

/** Three professionals whom everybody can find. */
export const sampleProfessionals = (): Professional[] => [
  professional({
    id: 'kato-vehicle-checks',
    ownerId: 'paul-kato',
    vertical: 'MOTORS',
    kind: 'VEHICLE_INSPECTOR',
    state: 'APPROVED',
    business_name: 'Kato Vehicle Checks',
    contact_phone: '+256772410558',
    bio: 'I check a vehicle where it stands and tell you the same day what I found.',
    qualifications: 'Diploma in automotive engineering',
    years_experience: 12,
    base_district: 'Kampala',
    base_town: 'Ntinda',
    service_districts: ['Kampala', 'Wakiso', 'Mukono', 'Jinja'],
    pricing_note: 'Outside Kampala the way is extra.',
    specialisations: ['SALOON_CARS', 'FOUR_WHEEL_DRIVE'],
    services: [
      {
        code: 'inspection',
        name: 'Inspection before buying',
        description: 'Engine, brakes, body and papers',
        pricing_model: 'FROM',
        price: 150_000,
      },
      { code: 'engine', name: 'Engine check', description: '', pricing_model: 'FIXED', price: 80_000 },
      { code: 'advice', name: 'Advice by phone', description: '', pricing_model: 'FREE_CONSULTATION' },
    ],
    portfolio: [
      {
        id: 'sample-engine',
        title: 'Engine of a pickup',
        description: 'A leak that the seller did not know of',
        year: '2025',
        photo_url: '/category-images/nodes/car-parts--engine-parts.webp',
      },
    ],
    credentials: [IDENTITY, verified('QUALIFICATION', 'Diploma', 'Uganda Technical College')],
    reviews: [
      { id: 'review-1', rating: 5, service: 'Inspection before buying', review: 'He found rust under the carpet.' },
      { id: 'review-2', rating: 4, service: 'Engine check' },
    ],
  }),
  professional({
    id: 'namata-surveyors',
    ownerId: 'joan-namata',
    vertical: 'PROPERTY',
    kind: 'LAND_SURVEYOR',
    state: 'APPROVED',
    account_type: 'BUSINESS',
    business_name: 'Namata Land Surveyors',
    contact_phone: '+256701882093',
    bio: 'Boundary opening and deed plans in the central region.',
    years_experience: 8,
    base_district: 'Mukono',
    service_districts: ['Kampala', 'Mukono', 'Wakiso'],
    availability_status: 'LIMITED',
    availability_note: 'New work from the first of next month.',
    specialisations: ['BOUNDARY_OPENING', 'SUBDIVISION'],
    services: [
      { code: 'boundary', name: 'Boundary opening', description: 'With marks in the ground', pricing_model: 'QUOTE' },
    ],
    credentials: [
      IDENTITY,
      verified('BUSINESS_REGISTRATION', 'Certificate of incorporation'),
      verified('LICENCE', 'Practising certificate', 'Surveyors Registration Board'),
    ],
  }),
  professional({
    id: 'okello-garage',
    ownerId: 'sam-okello',
    vertical: 'MOTORS',
    kind: 'MECHANIC',
    state: 'APPROVED',
    business_name: 'Okello Garage',
    contact_phone: '+256788340017',
    bio: 'Repairs for cars and vans.',
    base_district: 'Gulu',
    service_districts: ['Gulu'],
    availability_status: 'NOT_ACCEPTING',
    services: [{ code: 'hour', name: 'Repairs', description: '', pricing_model: 'HOURLY', price: 25_000 }],
    credentials: [{ ...IDENTITY, isVerified: false }],
  }),
];
