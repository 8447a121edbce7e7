export type PackUnit = 'KG' | 'G' | 'L' | 'ML' | 'UNIT';

/** What one item holds, such as 50 kg of cement. */
export interface PackSize {
  quantity: number;
  unit: PackUnit;
}
