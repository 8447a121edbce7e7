/** What a seller states about a vehicle part. Nothing of it is checked by the platform. */
export interface PartCompatibility {
  evidence: string;
  fit_verified: boolean;
  /** How this kind of part is told from others, and which facts matter most for it. */
  profile: { mode: string; primary_fields: readonly string[] };
  facts: Record<string, unknown>;
}
