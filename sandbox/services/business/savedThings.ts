import { businessFavouritesIn } from '../../records/businessFavourite';
import type { SavedGoods } from '../../records/buyingRequest';
import type { World } from '../../server/World';
import { isCarried } from '../shopping/isCarried';
import { canBeOrdered } from '../shopping/liveAnimals';
import { type Sale, salesIn } from '../shopping/marketplace';
import { missingChoice } from '../shopping/productPage';
import { money } from '../wholesale/offers';

/** Suppliers bring goods as they are: no codes and repairs, nor a cake whose size nobody could choose. */
const isBrought = (sale: Sale) =>
  canBeOrdered(sale) && isCarried({ productId: sale.product.id }) && !missingChoice(sale);

/** The goods of shops that a business has saved, one piece of each at the price of now. */
export const savedThings = (world: World, businessId: string): SavedGoods[] =>
  businessFavouritesIn(world).flatMap((saved) => {
    const sale = saved.businessId === businessId && salesIn(world).find(({ offer }) => offer.id === saved.listingId);
    if (!sale || !isBrought(sale)) return [];
    const { offer, product, shop } = sale;
    const unitPrice = money(offer.price);
    return {
      kind: 'SHOP_OFFER',
      id: offer.id,
      label: product.name,
      goodsTotal: unitPrice,
      lines: [{ sellerName: shop.name, title: product.name, quantity: 1, unit: 'piece', unitPrice }],
    };
  });
