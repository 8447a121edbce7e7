export interface Terms {
  /** The version in force. */
  current?: CurrentTerms | null;
  /** What the customer accepted last. */
  accepted?: { version: string; accepted_at: string } | null;
  acceptance_required: boolean;
  history?: TermsVersion[] | null;
  /** What to show if no version is in force. */
  note?: string | null;
}

export interface TermsVersion {
  terms_version_id: string;
  version: string;
  effective_at: string;
}

export interface CurrentTerms extends TermsVersion {
  title: string;
  summary?: string | null;
  content: string;
}

export interface TermsAcceptance {
  termsVersionId: string;
  /** "REACCEPTANCE" if the customer had accepted earlier terms before. */
  method: 'IN_APP' | 'REACCEPTANCE';
}

export interface MarketplaceRules {
  rules?: { rule_code: string; title: string; summary: string }[] | null;
  note?: string | null;
}
