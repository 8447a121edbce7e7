import type { StatedFacts } from '@marevo/ui';
import type { PartCompatibility } from './partCompatibility';

export interface Specification {
  key: string;
  label: string;
  value: string;
}

interface Warranty {
  /** "WARRANTY_INCLUDED", or another status. */
  status: string;
  summary: string;
  duration_label?: string | null;
  provider_label: string;
  provider_name?: string | null;
  coverage?: string | null;
  exclusions?: string | null;
  claim_instructions?: string | null;
}

/** What a merchant states about one offer. */
export interface ListingFacts extends StatedFacts {
  /** "NEW", or another code. */
  condition?: { value: string; label: string; definition: string } | null;
  specifications?: readonly Specification[] | null;
  included_items?: readonly string[] | null;
  excluded_items?: readonly { name: string; description?: string | null }[] | null;
  warranty?: Warranty | null;
  authenticity?: {
    merchant_declaration_label: string;
    /** "VERIFIED_AUTHENTIC", or another state of the platform's own check. */
    marevo_verification: string;
    marevo_verification_label: string;
  } | null;
  manufacturing_country?: { name: string } | null;
  return_policy?: { disclosure: string } | null;
  motors_compatibility?: PartCompatibility | null;
}
