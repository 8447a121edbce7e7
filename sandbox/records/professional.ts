import type { AssetVertical } from './assetListing';
import { newId } from './newId';

/** A service that professionals offer, in the form in which clients read it. */
export interface ProfessionalService {
  code: string;
  name: string;
  description: string;
  pricing_model: string;
  price?: string | number;
}

export interface Credential {
  credentialId: string;
  kind: string;
  title: string;
  issuer?: string;
  isVerified: boolean;
}

/** Somebody who offers help with vehicles or property, from the first draft of the application on. */
export interface Professional {
  id: string;
  /** The customer who registered. */
  ownerId: string;
  vertical: AssetVertical;
  /** The code of the profession. */
  kind: string;
  account_type: 'INDIVIDUAL' | 'BUSINESS';
  state: string;
  draft_step: number;
  business_name: string;
  contact_phone: string;
  contact_email: string;
  business_registration_no: string;
  bio: string;
  qualifications: string;
  years_experience: number | null;
  base_district: string;
  base_town: string;
  service_districts: string[];
  availability_note: string;
  availability_status: string;
  pricing_note: string;
  specialisations: string[];
  services: ProfessionalService[];
  portfolio: { id: string; title: string; description: string; year?: string; photo_url?: string }[];
  credentials: Credential[];
  members: { member_id: string; role: 'ADMIN' | 'PROFESSIONAL'; account_id: string }[];
  reviews: { id: string; rating: number; service: string; review?: string }[];
  /** What Marevo said about the application. */
  reviewNote: string;
}

export const professional = (
  fields: Pick<Professional, 'ownerId' | 'vertical' | 'kind'> & Partial<Professional>,
): Professional => ({
  id: newId('professional'),
  account_type: 'INDIVIDUAL',
  state: 'DRAFT',
  draft_step: 4,
  business_name: '',
  contact_phone: '',
  contact_email: '',
  business_registration_no: '',
  bio: '',
  qualifications: '',
  years_experience: null,
  base_district: '',
  base_town: '',
  service_districts: [],
  availability_note: '',
  availability_status: 'ACCEPTING',
  pricing_note: '',
  specialisations: [],
  services: [],
  portfolio: [],
  credentials: [],
  members: [],
  reviews: [],
  reviewNote: '',
  ...fields,
});
