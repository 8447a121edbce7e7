/*
 * Keeps a business's register of assets: edits, activities and sale requests, and the view that a
 * member gets of them. A change checks the action, the member's permission and the version before
 * it writes, then goes through noteChange, which raises the asset's version and adds to its
 * history. Sale requests carry a version of their own besides the asset's.
 */
import { type BusinessAsset, businessAssetsIn, type SaleRequest } from '../../records/businessAsset';
import { newId } from '../../records/newId';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { checkVersion } from '../version';
import type { Membership } from './businessRoutes';
import { day } from './day';
import { depreciation } from './depreciation';
import { dayNow } from './monthRecords';

type Body = Record<string, unknown>;

/**
 * Looks only within the member's business, so an id from another business is refused like an
 * unknown one.
 */
export function assetOf(world: World, { business }: Membership, id: unknown): BusinessAsset {
  const found = businessAssetsIn(world).find((one) => one.businessId === business.id && one.asset.id === id);
  if (!found) throw new Refusal(404, 'This item is no longer in the register.');
  return found;
}

/** Every change makes a new version, and stands in the history. */
export function noteChange(world: World, thing: BusinessAsset, action: string, details: object | null = null): void {
  thing.asset.version += 1;
  thing.history.unshift({ id: newId('entry'), action: `ASSET_${action}`, at: world.timeIn(0), details });
}

/**
 * For each action, the fields it may write. Only these names are copied from the request body;
 * ACTIVITY writes none, as it adds an entry instead.
 */
const FIELDS: Record<string, string[]> = {
  ACQUISITION: ['category', 'cost', 'acquiredOn'],
  MOVE: ['locationId', 'custodianId', 'locationNote'],
  DETAILS: ['name', 'identification', 'condition', 'ownershipNote', 'warrantyUntil', 'nextService', 'nextInspection'],
  VALUE: ['marketValue', 'valuedOn', 'life', 'residual', 'depreciationStart'],
  STATE: ['status'],
  ACTIVITY: [],
};

const MONEY = ['cost', 'marketValue', 'residual'];
const DAYS = ['acquiredOn', 'warrantyUntil', 'nextService', 'nextInspection', 'valuedOn', 'depreciationStart'];

/** An amount as the platform writes it: "1500" becomes "1500.00". */
const money = (value: unknown) => (text(value) ? Number(text(value).replaceAll(',', '')).toFixed(2) : null);

/**
 * Every listed name gets an entry, even if the body lacks it. As changeThing assigns the result
 * over the asset, a request has to send all fields of its action, not just the changed ones.
 */
export const typedFields = (body: Body, names: string[]) =>
  Object.fromEntries(
    names.map((name) => {
      const value = body[name];
      // "1,500" becomes "1500.00", and a blank becomes null.
      if (MONEY.includes(name)) return [name, money(value)];
      if (DAYS.includes(name)) return [name, day(value)];
      return [name, typeof value === 'number' ? value : text(value) || null];
    }),
  );

export function changeThing(world: World, thing: BusinessAsset, { may }: Membership, body: Body): void {
  const action = text(body.action);
  const names = FIELDS[action];
  if (!names) throw new Refusal(400, 'This cannot be changed.');
  if (!may(action === 'MOVE' ? 'assets.move' : 'assets.manage')) throw new Refusal(403, 'You may not change this.');
  checkVersion(thing.asset, body.version);
  const fields = typedFields(body, names);
  // Only DETAILS lists a name, so other actions pass here without one.
  if ('name' in fields && !fields.name) throw new Refusal(400, 'Say what it is.');
  // With no fields to assign, the asset itself keeps its values, yet noteChange below still raises
  // its version. An activity without a day counts as today's.
  if (action === 'ACTIVITY') {
    const { kind, note } = body;
    const on = day(body.on) ?? dayNow(world);
    if (!text(note)) throw new Refusal(400, 'Write what happened.');
    const entry = { id: newId('activity'), kind: text(kind), on, note: text(note), cost: money(body.cost) };
    thing.activities.unshift(entry);
  }
  Object.assign(thing.asset, fields);
  noteChange(world, thing, action, text(body.note) ? { note: text(body.note) } : null);
}

/**
 * The state is stored on the request and also ends the history entry: DECLINE leaves
 * "ASSET_SALE_DECLINED".
 */
const DECISIONS: Record<string, [state: string, duty: string]> = {
  APPROVE: ['APPROVED', 'assets.approveSale'],
  DECLINE: ['DECLINED', 'assets.approveSale'],
  CANCEL: ['CANCELLED', 'assets.sell'],
};

/**
 * An approved request still counts as open, so it blocks a new one until it is declined or
 * cancelled. REQUEST refuses while one is open, which keeps at most one open per asset.
 */
const isOpen = ({ state }: SaleRequest) => state === 'PENDING' || state === 'APPROVED';

const channelOf = (category: string) =>
  ({ VEHICLE: 'MOTORS', LAND: 'PROPERTY', BUILDING: 'PROPERTY' })[category] ?? 'SECOND_HAND';

export function changeSale(world: World, thing: BusinessAsset, { may }: Membership, body: Body): void {
  const current = thing.sales.find(isOpen);
  if (body.action === 'REQUEST') {
    if (!may('assets.sell')) throw new Refusal(403, 'You may not sell this.');
    if (current) throw new Refusal(409, 'Somebody has asked for it already.');
    checkVersion(thing.asset, body.assetVersion);
    const price = money(body.price);
    // A blank price is null, which Number turns into 0, so it is refused together with zero and
    // negative amounts.
    if (!(Number(price) > 0) || !text(body.note)) throw new Refusal(400, 'Enter a price and a reason.');
    const [vertical, createdAt] = [text(body.vertical), world.timeIn(0)];
    const request = { id: newId('sale'), version: 1, state: 'PENDING', reason: null, price: String(price) };
    thing.sales.unshift({ ...request, vertical, createdAt, requestNote: text(body.note) });
    noteChange(world, thing, 'SALE_REQUESTED', { note: text(body.note) });
    return;
  }
  const [state, duty] = DECISIONS[text(body.action)] ?? [];
  // The check for a missing request is needed besides the comparison of ids: with no open request
  // and no requestId, both sides are undefined and would count as equal.
  if (!state || !duty || current?.id !== body.requestId || !current) throw new Refusal(409, 'This request has ended.');
  if (!may(duty)) throw new Refusal(403, 'You may not decide on this.');
  // A decision is checked against the request's version, whereas asking for a sale is checked
  // against the asset's.
  checkVersion(current, body.version);
  Object.assign(current, { state, version: current.version + 1, reason: text(body.note) || null });
  noteChange(world, thing, `SALE_${state}`);
}

/** The thing as this member reads it. */
export function thingView(
  world: World,
  { asset, files, activities, history, sales }: BusinessAsset,
  { may }: Membership,
) {
  const current = sales.find(isOpen);
  const isPending = current?.state === 'PENDING';
  // Kinds keep the order of their first appearance, and new activities are put in front, so the
  // kind used last leads the costs.
  const kinds = [...new Set(activities.map(({ kind }) => kind))];
  // Files go out without their link. Activities without a cost add 0 to their kind's total. The
  // estimate splits the price 5 to 95: "1000.00" gives a fee of "50.00" and proceeds of "950.00".
  // Long histories are cut to 100 entries and sales to 20, with a flag that tells whether more
  // exist.
  return {
    asset: {
      ...asset,
      depreciation: depreciation(asset, dayNow(world)),
      saleVertical: channelOf(asset.category),
      marketplaceLinked: false,
    },
    files: files.map(({ link: _, ...file }) => file),
    costs: kinds.map((kind) => ({
      kind,
      total: activities
        .filter((one) => one.kind === kind)
        .reduce((sum, { cost }) => sum + Number(cost ?? 0), 0)
        .toFixed(2),
    })),
    activities,
    history: history.slice(0, 100),
    moreHistory: history.length > 100,
    disposal: {
      current: current && {
        ...current,
        estimate: {
          fee: (Number(current.price) * 0.05).toFixed(2),
          proceeds: (Number(current.price) * 0.95).toFixed(2),
        },
        canApprove: isPending && may('assets.approveSale'),
        canDecline: isPending && may('assets.approveSale'),
        canCancel: may('assets.sell'),
      },
      history: sales.slice(0, 20),
      more: sales.length > 20,
    },
  };
}
