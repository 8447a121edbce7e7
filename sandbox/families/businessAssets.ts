import { businessAsset, businessAssetsIn } from '../records/businessAsset';
import { newId } from '../records/newId';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { storePicture } from '../services/assets/selling/editListing';
import { assetOf, changeSale, changeThing, noteChange, thingView, typedFields } from '../services/business/assets';
import { businessRoutes, dutiesOf } from '../services/business/businessRoutes';
import { pageOf } from '../services/pageOf';
import { holdsWords } from '../services/shopping/goods';
import { checkVersion } from '../services/version';

const ANY = ['assets.view', 'assets.manage', 'assets.move', 'assets.sell', 'assets.approveSale'];
const MANAGE = ['assets.manage'];

const NEW_FIELDS = [
  'name',
  'category',
  'condition',
  'identification',
  'acquiredOn',
  'cost',
  'locationId',
  'custodianId',
  'locationNote',
  'ownershipNote',
  'warrantyUntil',
];

/** The durable things that a business owns. */
export const family: Family = {
  base: '/consumer/businesses/:business/assets',
  signedIn: businessRoutes({
    'GET /': {
      duties: ANY,
      work: ({ world, query }, { business, member }) => {
        const found = businessAssetsIn(world)
          .filter(
            ({ businessId, asset }) =>
              businessId === business.id && holdsWords(`${asset.name} ${asset.identification}`, query.q),
          )
          .map(({ asset }) => asset);
        const { page, next } = pageOf(found, { after: query.cursor, size: 20, key: ({ id }) => id });
        const staff = business.members.filter(({ status }) => status !== 'INVITED');
        return {
          assets: page,
          nextCursor: next ?? null,
          permissions: dutiesOf(member),
          locations: business.units
            .filter(({ kind }) => kind === 'LOCATION')
            .map(({ id, name, active }) => ({ id, name, active })),
          staff: staff.map(({ id, name, status }) => ({ id, name, active: status === 'ACTIVE' })),
          testImports: true,
        };
      },
    },
    'GET /receipt-options': { duties: MANAGE, work: () => ({ receipts: [] }) },
    'POST /': {
      duties: MANAGE,
      work: ({ world, body }, { business }) => {
        if (!text(body.name) || body.confirmOwned !== true)
          throw new Refusal(400, 'Say what it is, and that you own it.');
        const added = businessAsset(business.id, { ...typedFields(body, NEW_FIELDS), name: text(body.name) });
        businessAssetsIn(world).unshift(added);
        noteChange(world, added, 'ADDED');
        return { asset: { id: added.asset.id } };
      },
    },
    'GET /:asset': {
      duties: ANY,
      work: ({ world, params }, membership) => thingView(world, assetOf(world, membership, params.asset), membership),
    },
    'POST /:asset': {
      duties: ANY,
      work: ({ world, params, body }, membership) => {
        const thing = assetOf(world, membership, params.asset);
        changeThing(world, thing, membership, body);
        return { asset: { id: thing.asset.id } };
      },
    },
    'POST /:asset/disposal': {
      duties: ANY,
      work: ({ world, params, body }, membership) => {
        changeSale(world, assetOf(world, membership, params.asset), membership, body);
        return {};
      },
    },
    'POST /:asset/files': {
      duties: MANAGE,
      work: ({ world, params, body }, membership) => {
        const thing = assetOf(world, membership, params.asset);
        checkVersion(thing.asset, body.version);
        const [label, kind] = [text(body.label), text(body.kind)];
        if (!label) throw new Refusal(422, 'Name this picture.');
        const link = storePicture(world, body.data);
        thing.files.push({ id: newId('file'), label, kind, type: 'image/jpeg', link });
        noteChange(world, thing, 'FILE_ADDED', { label });
        return {};
      },
    },
    'GET /:asset/files/:file': {
      duties: ANY,
      work: ({ world, params }, membership) => {
        const file = assetOf(world, membership, params.asset).files.find(({ id }) => id === params.file);
        if (!file) throw new Refusal(404, 'This picture was withdrawn.');
        return { link: file.link };
      },
    },
    'POST /:asset/files/:file/withdraw': {
      duties: MANAGE,
      work: ({ world, params, body }, membership) => {
        const thing = assetOf(world, membership, params.asset);
        checkVersion(thing.asset, body.version);
        thing.files = thing.files.filter(({ id }) => id !== params.file);
        noteChange(world, thing, 'FILE_WITHDRAWN');
        return {};
      },
    },
  }),
};
