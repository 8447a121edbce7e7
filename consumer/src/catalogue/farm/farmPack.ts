/*
 * Checks pack sizes of unknown origin and puts valid ones into words.
 */
import { isRecord } from '@marevo/ui/client';
import type { PackSize, PackUnit } from '../../records/goods/packSize';

export const FARM_PACK_UNITS: readonly PackUnit[] = ['KG', 'G', 'L', 'ML', 'UNIT'];

const MAX_PACK = 9_999_999.999;

const UNIT_WORDS: Record<PackUnit, string> = { KG: 'kg', G: 'g', L: 'litres', ML: 'ml', UNIT: 'items' };
/**
 * Units missing here read the same for one as for many: 1 KG is "1 kg", but 1 L is "1 litre" and
 * 0.5 L "0.5 litres".
 */
const ONE: Partial<Record<PackUnit, string>> = { L: 'litre', UNIT: 'item' };

/**
 * NaN fails the lower bound and Infinity the upper one.
 */
export const validFarmPack = (pack: unknown): pack is PackSize =>
  isRecord(pack) &&
  typeof pack.quantity === 'number' &&
  pack.quantity > 0 &&
  pack.quantity <= MAX_PACK &&
  FARM_PACK_UNITS.some((unit) => unit === pack.unit);

/** Such as "50 kg" or "1 litre"; nothing without a pack. */
export const farmPackLabel = (pack: PackSize | null | undefined): string | undefined =>
  pack ? `${pack.quantity} ${(pack.quantity === 1 && ONE[pack.unit]) || UNIT_WORDS[pack.unit]}` : undefined;
