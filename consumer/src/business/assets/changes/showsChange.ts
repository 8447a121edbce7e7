import type { BusinessAssetDetail } from '../../../records/business/assets';
import type { AssetAction } from './assetChanges';

const isSame = (a: unknown, b: unknown) =>
  (a ?? '') === (b ?? '') || (a !== '' && b !== '' && a != null && b != null && Number(a) === Number(b));

/** After a lost answer: whether the thing shows what was sent. */
export function showsChange(
  now: BusinessAssetDetail,
  action: AssetAction,
  sent: object,
  before: BusinessAssetDetail,
): boolean {
  if (now.asset.version <= before.asset.version) return false;
  const { note, ...fields } = sent as Record<string, unknown>;
  if (action === 'ACTIVITY') {
    const known = new Set(before.activities.map(({ id }) => id));
    return now.activities.some(
      (one) => !known.has(one.id) && one.kind === fields.kind && one.on === fields.on && isSame(one.note, note),
    );
  }
  return Object.entries(fields).every(([name, value]) => isSame((now.asset as unknown as typeof fields)[name], value));
}
