export type MotorsSection = 'home' | 'vehicles' | 'parts';

export const validMotorsSection = (value: unknown): value is MotorsSection =>
  value === 'home' || value === 'vehicles' || value === 'parts';

/** What the market of vehicles opens with: its home, or at once the vehicles that somebody looks for. */
export function motorsSection(params?: Record<string, unknown>): MotorsSection {
  const { motorSection, q, district, maxPrice, cityId, compareSeed } = params ?? {};
  if (validMotorsSection(motorSection)) return motorSection;
  const isSearch = [q, district, maxPrice, cityId].some((value) => typeof value === 'string' && value.trim() !== '');
  return isSearch || compareSeed ? 'vehicles' : 'home';
}
