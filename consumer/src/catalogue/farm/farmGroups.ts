/** What the Farm home sorts produce and supplies into. */
export const FARM_GROUP_IDS: readonly string[] = [
  'farm-crops',
  'farm-animals',
  'farm-poultry',
  'farm-fish',
  'farm-meat',
  'farm-eggs-milk',
  'farm-seeds',
  'farm-fertilizer',
  'farm-crop-protection',
  'farm-feeds',
  'farm-animal-health',
  'farm-tools',
  'farm-water',
  'farm-machines',
  'farm-equipment',
  'farm-storage',
];
