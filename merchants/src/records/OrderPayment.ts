import type { CardBrand, MobileNetwork } from '@marevo/ui';
import type { TradeUnit } from '@marevo/ui/trade';
import type { MoneyString } from './MoneyString';

/** How the buyer may pay, as the server offers it today. */
export interface WholesalePaymentMethods {
  available: { method: string }[];
  providers: { provider: string }[];
  card_brands: { brand: string }[];
}

/** What the buyer saw before paying: another total or version is refused. */
export interface SeenOrder {
  expected_total: MoneyString;
  expected_version: number;
}

export type MobilePayment = SeenOrder & { msisdn: string; provider: MobileNetwork };

export type CardPayment = SeenOrder & { cardBrand: CardBrand };

export interface PaymentAnswer {
  /** "PAID" when it is done already. */
  state: string;
  /** The page on which the buyer enters the card. */
  checkout_url?: string | null;
}

/** An earlier order beside what its goods cost today. */
export interface ReorderPreview {
  lines: {
    merchant_product_id: string;
    name: string;
    photo_url: string | null;
    /** Null when the shop no longer offers it. */
    wholesale_offer_id: string | null;
    previous: { quantity: number; unit_price: MoneyString };
    current: {
      quantity: number;
      trade_unit: TradeUnit | null;
      unit_price: MoneyString;
      can_copy: boolean;
      offer_version: number;
    } | null;
  }[];
}
