import { holds } from '@marevo/ui/writes';
import type { BusinessAssetDetail } from '../../../records/business/assets';
import type { AssetAction } from './assetChanges';

type Fields = Record<string, unknown>;

/** Both write a field under the same name. */
const showsAll = (shown: object, sent: Fields) =>
  holds(shown as Fields, sent, Object.fromEntries(Object.keys(sent).map((name) => [name, (one: Fields) => one[name]])));

/** After a lost answer: whether the thing shows all that was sent. */
export function showsChange(
  now: BusinessAssetDetail,
  action: AssetAction,
  sent: object,
  before: BusinessAssetDetail,
): boolean | 'unknown' {
  if (now.asset.version <= before.asset.version) return false;
  if (action === 'ACTIVITY') {
    const known = new Set(before.activities.map(({ id }) => id));
    return now.activities.some((one) => !known.has(one.id) && showsAll(one, sent as Fields));
  }
  const { note, ...fields } = sent as Fields;
  if (!showsAll(now.asset, fields)) return false;
  // Only the reason was new, and the thing does not show it.
  return note && showsAll(before.asset, fields) ? 'unknown' : true;
}
