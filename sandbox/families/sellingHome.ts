import { sellerProfilesIn } from '../records/sellerProfile';
import { sellingNoticesIn } from '../records/sellingNotice';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { available } from '../services/money/wallet';
import { pageOf } from '../services/pageOf';
import { earningsOf, sellerWallet, toHandOver } from '../services/selling/earnings';
import { FEE_PERCENT, sellerRoutes, TERMS } from '../services/selling/sellerProfile';
import { feesOwed, returnsTo } from '../services/selling/sellerReturns';
import { customerRoutes } from '../services/shopping/customerRoutes';

const PAGE = 20;

const noticesFor = (world: World, sellerId: string) =>
  sellingNoticesIn(world).filter((notice) => notice.sellerId === sellerId);

const FINISHED = ['SELLER_COLLECTED', 'HANDOVER_EXPIRED', 'RETURN_CANCELLED', 'REFUND_COMPLETED'];

/** The start of selling own things: terms, what waits, and news. */
export const family: Family = {
  base: '/consumer/selling',
  signedIn: {
    ...customerRoutes({
      'GET /availability': ({ world }, { customerId }) => {
        const profile = sellerProfilesIn(world).get(customerId);
        return {
          has_profile: profile !== undefined,
          selling_open: true,
          reason: null,
          account_selling_restricted: false,
          profile_status: profile ? 'ACTIVE' : null,
          new_listings_paused: feesOwed(world, customerId).length > 0,
          platform_fee_percent: FEE_PERCENT,
          terms: { accepted: profile?.termsId === TERMS.terms_version_id },
        };
      },
      'GET /terms': () => ({ current: TERMS }),
      'POST /profile': ({ world, body }, { customerId }) => {
        const termsId = TERMS.terms_version_id;
        if (body.termsVersionId !== termsId) throw new Refusal(409, 'There are newer terms. Read them first.');
        sellerProfilesIn(world).set(customerId, { customerId, termsId });
      },
    }),
    ...sellerRoutes({
      'GET /home': ({ world }, { customerId }) => ({
        handover: toHandOver(world, customerId),
        returns: returnsTo(world, customerId).filter(({ one }) => !FINISHED.includes(one.state)).length,
        unread: noticesFor(world, customerId).filter(({ isRead }) => !isRead).length,
        available_to_withdraw: available(sellerWallet(world, customerId)).toFixed(2),
      }),
      'GET /earnings': ({ world }, { customerId }) => earningsOf(world, customerId),

      'GET /notifications': ({ world, query }, { customerId }) => {
        const notices = noticesFor(world, customerId);
        const { page, next } = pageOf(notices, { after: query.beforeId, size: PAGE, key: ({ id }) => id });
        return {
          notifications: page.map(({ id, kind, title, body, createdAt, isRead, target }) => ({
            id,
            kind,
            title,
            body,
            created_at: createdAt,
            read: isRead,
            target: target ?? null,
          })),
          unread: notices.filter(({ isRead }) => !isRead).length,
          next_before_id: next ?? null,
        };
      },
      'POST /notifications/read': ({ world, body }, { customerId }) => {
        const ids = Array.isArray(body.ids) ? body.ids : [];
        if (ids.length === 0 || ids.length > 200) throw new Refusal(400, 'Name 1 to 200 notifications.');
        for (const notice of noticesFor(world, customerId)) if (ids.includes(notice.id)) notice.isRead = true;
      },
    }),
  },
};
