import { holds } from '@marevo/ui/writes';
import type { BusinessAssetDetail } from '../../../records/business/assets';
import type { AssetAction } from './assetChanges';

type Fields = Record<string, unknown>;

/** Whether the record shows all that was sent: both name their fields alike. */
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
  // The record doesn't show the reason: if nothing else was new, it can't tell whether the change arrived.
  return note && showsAll(before.asset, fields) ? 'unknown' : true;
}
