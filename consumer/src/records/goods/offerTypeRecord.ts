import type { CustomizationOption } from '@marevo/ui';

interface ServiceTerms {
  duration_minutes?: number | null;
  service_area?: string | null;
  availability?: string | null;
  includes?: readonly string[] | null;
  excludes?: readonly string[] | null;
  preparation?: string | null;
  cancellation_terms: string;
}

/** What kind of offer it is: a good, something digital, a service; new or used; with or without choices. */
export interface OfferTypeRecord {
  /** "PHYSICAL" for an ordinary good. A record without this field counts as not loaded. */
  product_type?: string;
  product_type_label?: string;
  /** How the goods reach the buyer. */
  delivery_note?: string | null;
  condition_grade_label?: string | null;
  condition_notes?: string | null;
  digital?: { delivery_label?: string | null; description?: string | null } | null;
  service?: ServiceTerms | null;
  service_model_label?: string | null;
  customization?: { options?: CustomizationOption[] } | null;
}

/** Something like airtime, of which nothing is brought. A router may come with a code, too, and has to be brought. */
export const isCode = (type: OfferTypeRecord | null): boolean =>
  Boolean(type?.digital) && !type?.service && type?.product_type !== 'PHYSICAL';

/** Whether its buyer chooses something on its page, such as a size or the words on a cake. */
export const hasChoices = (type: OfferTypeRecord | null): boolean =>
  Boolean(type?.customization) && type?.customization?.options?.length !== 0;
