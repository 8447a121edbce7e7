import type { BusinessAssetDetail } from '../../../records/business/assets';
import type { AssetAction } from './assetChanges';

type Fields = Record<string, unknown>;

const MONEY = ['cost', 'marketValue', 'residual'];

/** As the server may write it: "45000.00" for "45000", and null for nothing. */
const asWritten = (name: string, value: unknown): string => {
  const text = String(value ?? '').trim();
  return text && MONEY.includes(name) ? String(Number(text)) : text;
};

const showsAll = (shown: object, sent: Fields) =>
  Object.entries(sent).every(([name, value]) => asWritten(name, (shown as Fields)[name]) === asWritten(name, value));

/** After a lost answer: whether the thing shows all that was sent. Undefined: that can't be told. */
export function showsChange(
  now: BusinessAssetDetail,
  action: AssetAction,
  sent: object,
  before: BusinessAssetDetail,
): boolean | undefined {
  if (now.asset.version <= before.asset.version) return false;
  if (action === 'ACTIVITY') {
    const known = new Set(before.activities.map(({ id }) => id));
    return now.activities.some((one) => !known.has(one.id) && showsAll(one, sent as Fields));
  }
  const { note, ...fields } = sent as Fields;
  if (!showsAll(now.asset, fields)) return false;
  // Only the reason was new, and the thing does not show it.
  return note && showsAll(before.asset, fields) ? undefined : true;
}
