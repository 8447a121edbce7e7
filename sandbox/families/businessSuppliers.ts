import { approvedOnlyIn, businessSupplier, businessSuppliersIn, supplierAgreement } from '../records/businessSupplier';
import { CITIES } from '../records/places';
import { SHOPS } from '../samples/goods';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { businessRoutes } from '../services/business/businessRoutes';
import { day } from '../services/business/day';
import { marketQuery, marketThings, thingToSave } from '../services/business/marketThings';
import {
  acceptedPrices,
  goodsOf,
  supplierOf,
  suppliersOf,
  supplierView,
  wholesaleItems,
} from '../services/business/supplierView';
import { checkVersion } from '../services/version';

const SEES = ['purchasing.view', 'purchasing.request', 'purchasing.place'];
const SAVES = ['purchasing.request', 'purchasing.place'];
const MANAGES = ['purchasing.place'];

const SHOWN = 3;

/** "We need 20 cartons of soap" looks for soap. */
const AMOUNT = /^(we need )?(\d+ )?((bags|boxes|cartons|crates|sacks) of )?/i;

/** The sellers from whom a business buys. */
export const family: Family = {
  base: '/consumer/businesses/:business',
  signedIn: businessRoutes({
    'GET /suppliers': {
      duties: SEES,
      work: ({ world }, { business, may }) => ({
        canManage: MANAGES.some(may),
        approvedOnly: approvedOnlyIn(world).has(business.id),
        items: suppliersOf(world, business.id).map((one) => supplierView(world, one)),
      }),
    },
    'POST /suppliers': {
      duties: SAVES,
      work: ({ world, body }, { business, member }) => {
        const kind = text(body.kind);
        const shop = kind === 'WHOLESALE' ? SHOPS.find(({ id }) => id === body.listingId) : undefined;
        if (kind === 'WHOLESALE' && !shop) throw new Refusal(404, 'This wholesaler does not exist.');
        const saved = shop ? undefined : thingToSave(world, member, body.query, body.listingId);
        const name = shop?.name ?? saved?.found.seller ?? saved?.found.title;
        const isKnown = suppliersOf(world, business.id).some((one) => one.kind === kind && one.name === name);
        const fields = { kind, name, listingId: text(body.listingId), query: saved?.query ?? null };
        if (!isKnown) businessSuppliersIn(world).push(businessSupplier({ businessId: business.id, ...fields }));
        return {};
      },
    },
    'POST /suppliers/:supplier': {
      duties: MANAGES,
      work: ({ world, params, body }, { business }) => {
        const supplier = supplierOf(world, business.id, params.supplier);
        checkVersion(supplier, body.version);
        const all = businessSuppliersIn(world);
        if (body.remove === true) all.splice(all.indexOf(supplier), 1);
        if (typeof body.preferred === 'boolean') supplier.preferred = body.preferred;
        if (typeof body.approved === 'boolean') supplier.approved = body.approved;
        supplier.version += 1;
        if (!suppliersOf(world, business.id).some(({ approved }) => approved))
          approvedOnlyIn(world).delete(business.id);
        return {};
      },
    },
    'POST /supplier-policy': {
      duties: MANAGES,
      work: ({ world, body }, { business }) => {
        const strict = approvedOnlyIn(world);
        if (strict.has(business.id) !== body.expected) throw new Refusal(409, 'The buying rule was changed meanwhile.');
        if (body.approvedOnly !== true) strict.delete(business.id);
        else if (suppliersOf(world, business.id).some(({ approved }) => approved)) strict.add(business.id);
        else throw new Refusal(409, 'Approve a supplier first.');
        return {};
      },
    },
    'POST /suppliers/:supplier/agreements': {
      duties: MANAGES,
      work: ({ world, params, body }, { business }) => {
        const supplier = supplierOf(world, business.id, params.supplier);
        const [title, terms, acceptedQuoteId] = [text(body.title), text(body.terms), text(body.quoteId) || null];
        const [startsOn, endsOn] = [day(body.startsOn), day(body.endsOn)];
        if (!title) throw new Refusal(400, 'Name the record.');
        if (startsOn && endsOn && endsOn < startsOn) throw new Refusal(400, 'The end date is before the start date.');
        if (acceptedQuoteId && !acceptedPrices(world, supplier).some(({ id }) => id === acceptedQuoteId)) {
          throw new Refusal(409, 'This price is no longer agreed.');
        }
        supplier.agreements.push(supplierAgreement({ title, terms, startsOn, endsOn, acceptedQuoteId }));
        return {};
      },
    },
    'POST /suppliers/:supplier/agreements/:agreement/close': {
      duties: MANAGES,
      work: ({ world, params, body }, { business }) => {
        const { agreements } = supplierOf(world, business.id, params.supplier);
        const place = agreements.findIndex(({ id }) => id === params.agreement);
        const agreement = agreements[place];
        if (!agreement) throw new Refusal(404, 'This record is closed already.');
        checkVersion(agreement, body.version);
        agreements.splice(place, 1);
        return {};
      },
    },
    'GET /suppliers/:supplier/source': {
      duties: SEES,
      work: ({ world, params }, { business, member }) => {
        const supplier = supplierOf(world, business.id, params.supplier);
        if (supplier.availability === 'RESTRICTED') throw new Refusal(409, 'This supplier can not sell now.');
        const goods = goodsOf(world, member, supplier);
        return { recordId: supplier.id, items: goods.slice(0, SHOWN), more: goods.length > SHOWN };
      },
    },
    'POST /find-supplies': {
      duties: SEES,
      work: ({ world, body }, { business, member }) => {
        const kind = text(body.kind);
        const cityId = text(body.cityId);
        const terms = text(body.needs)
          .split('\n')
          .map((line) => line.trim().replace(AMOUNT, ''))
          .filter(Boolean);
        if (terms.length === 0) throw new Refusal(400, 'Say what you need.');
        return {
          matches: terms.map((term) => {
            if (kind === 'WHOLESALE') {
              const city = CITIES.find(({ id }) => id === cityId)?.name;
              const found = wholesaleItems(world, business.id, { words: term, city });
              return { term, kind, items: found.slice(0, SHOWN), more: found.length > SHOWN };
            }
            const query = marketQuery({ kind, q: term, cityId });
            const found = marketThings(world, member, query);
            return { term, kind, query, items: found.slice(0, SHOWN), more: found.length > SHOWN };
          }),
        };
      },
    },
  }),
};
