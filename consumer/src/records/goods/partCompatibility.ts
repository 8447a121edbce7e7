/** What a seller states about a vehicle part. Nothing of it is checked by the platform. */
export interface PartCompatibility {
  evidence: string;
  fit_verified: boolean;
  /** How parts of this kind are told apart, and which facts matter most for them. */
  profile: { mode: string; primary_fields: readonly string[] };
  facts: Record<string, unknown>;
}
