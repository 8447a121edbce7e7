import { type AssetForm, assetMoney } from '../AssetForm';

export type AssetAction = 'DETAILS' | 'ACQUISITION' | 'MOVE' | 'VALUE' | 'ACTIVITY' | 'STATE';

/** The typed months. Null if there are none, undefined if they are no whole number. */
export const typedLife = (text: string): number | null | undefined => {
  const typed = text.trim();
  if (typed === '') return null;
  return /^\d+$/.test(typed) ? Number(typed) : undefined;
};

const picked = <Name extends keyof AssetForm>(form: AssetForm, ...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, form[name]])) as Pick<AssetForm, Name>;

/** What each change sends. A value that can't be read, or must not be empty, is undefined. */
export const ASSET_CHANGES: Record<AssetAction, (form: AssetForm) => object> = {
  ACQUISITION: (form) => ({ ...picked(form, 'category', 'acquiredOn', 'note'), cost: assetMoney(form.cost) }),
  MOVE: (form) => picked(form, 'locationId', 'custodianId', 'locationNote'),
  DETAILS: (form) =>
    picked(
      form,
      'name',
      'identification',
      'condition',
      'ownershipNote',
      'warrantyUntil',
      'nextService',
      'nextInspection',
    ),
  VALUE: (form) => {
    const [marketValue, life] = [assetMoney(form.marketValue), typedLife(form.life)];
    return {
      ...picked(form, 'valuedOn', 'depreciationStart'),
      // Some only know how long a thing lasts. One of the two has to be there.
      marketValue: marketValue === '' && !life ? undefined : marketValue,
      life,
      residual: assetMoney(form.residual),
    };
  },
  STATE: (form) => picked(form, 'status', 'note'),
  // Use costs nothing: the money belongs to repairs, checks and running costs.
  ACTIVITY: ({ kind, on, note, spent }) => ({ kind, on, note, cost: kind === 'USAGE' ? '' : assetMoney(spent) }),
};
