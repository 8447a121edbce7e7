interface RewardActivity {
  id: string;
  description?: string | null;
  type: string;
  points: number;
  created_at: string;
  expires_at?: string | null;
}

/** A customer's reward points, and where they came from. */
export interface RewardsSummary {
  /** What the programme calls its points. */
  points_name?: string | null;
  note?: string | null;
  available_points: number;
  pending_points: number;
  earned_points: number;
  redeemed_points: number;
  reversed_points: number;
  expired_points: number;
  /** How much money one point takes off. Missing if points are worth no money. */
  redeem_value_per_point?: string | number | null;
  /** The rules of the programme, by name. */
  program?: Record<string, unknown> | null;
  activity: RewardActivity[];
}

/** Rules that people can read. "points_per_UGX" becomes "Points per UGX". */
export const programRules = (program: RewardsSummary['program']) =>
  Object.entries(program ?? {}).flatMap(([name, value]) => {
    if (typeof value !== 'string' && typeof value !== 'number') return [];
    const words = name.replaceAll('_', ' ');
    return [{ label: words.charAt(0).toUpperCase() + words.slice(1), value: String(value) }];
  });
