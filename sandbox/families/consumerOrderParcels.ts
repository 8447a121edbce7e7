import { travelOf } from '../records/orderTravel';
import type { Family } from '../server/Family';
import { asPaid } from '../services/shopping/asPaid';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { orderOf } from '../services/shopping/orderOf';
import { shopParts } from '../services/shopping/orderView';
import { parcelsOf, partStatus, partTravel } from '../services/shopping/parcels';

const VAT = 0.18;

/** What an order consists of, and where its parcels are. */
export const family: Family = {
  base: '/consumer/orders/:order',
  signedIn: customerRoutes({
    'GET /packages': (call, customer) => {
      const order = orderOf(call, customer);
      const packages = parcelsOf(call.world, order);
      return {
        several_packages: packages.length > 1,
        merchant_parts: shopParts(order).map((part) => ({
          merchant_id: part.shop.id,
          merchant: part.shop.name,
          text: partTravel(part),
        })),
        without_tracking_number: [],
        packages,
      };
    },
    'GET /tracking-issues': (call, customer) => ({
      issues: travelOf(call.world, orderOf(call, customer).id).reports.map(({ id, parcelId, kind }) => ({
        issue_id: id,
        package_id: parcelId,
        issue_type: kind,
        status_text: 'Marevo checks the records.',
      })),
    }),
    'GET /structure': (call, customer) => {
      const order = orderOf(call, customer);
      const parts = shopParts(order);
      const parcels = parcelsOf(call.world, order);
      return {
        order_number: order.number,
        merchant_count: parts.length,
        explanation: 'Each shop packs and sends its part by itself.',
        merchant_orders: parts.map((part, index) => ({
          merchant: part.shop.name,
          merchant_order_number: `${order.number}-${index + 1}`,
          status_text: partStatus(part, travelOf(call.world, order.id)),
          packages: parcels
            .filter(({ package_id }) => package_id === `parcel-${part.groupId}`)
            .map(({ tracking_number }) => ({ tracking_number })),
        })),
      };
    },
    'GET /tax': (call, customer) => {
      const { items, taxAdded } = asPaid(orderOf(call, customer));
      if (taxAdded > 0) return { tax_total: String(taxAdded), note: 'VAT of 18 % was added to the prices.' };
      const total = items.reduce((sum, { price, quantity }) => sum + price * quantity, 0);
      return { tax_total: String(Math.round((total * VAT) / (1 + VAT))), note: 'VAT of 18 % is part of the prices.' };
    },
    'GET /customs': () => ({ any_cross_border: false, parts: [] }),
  }),
};
