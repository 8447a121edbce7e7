import { lookUp } from '@marevo/ui';
import type { SellingNotice } from '../../api/calls/sellerHub';
import type { ScreenTarget } from '../../navigation/openScreen';
import { isRouteOpen } from '../../session/isRouteOpen';
import type { SellerHubSection } from '../hub/SellerHubSection';

type Way = SellerHubSection | ScreenTarget;

interface NoticeButton {
  label: string;
  /** Leads to a section of the seller's page, or to another screen. Most need an id. */
  way: (id: string, kind: string) => Way | undefined;
}

/** The buttons, by the kind of thing that a notice is about. */
const BUTTONS: Record<string, NoticeButton> = {
  C2C_THREAD: { label: 'Read message', way: (id) => (id ? { route: 'C2cChat', params: { threadId: id } } : undefined) },
  C2C_LISTING: {
    label: 'Open item',
    // Once Marevo has agreed, all that is left to do for a draft is at its end.
    way: (id) => (id ? { route: 'SellListing', params: { listingId: id, finishAt: Date.now() } } : undefined),
  },
  C2C_SALE: { label: 'See sales', way: () => 'EARNINGS' },
  ORDER: { label: 'See details', way: (id) => (id ? { route: 'OrderDetail', params: { orderId: id } } : undefined) },
  C2C_RETURN: {
    label: 'See details',
    // A kind that begins with "C2C_" is about something that the customer bought from a person.
    way: (_, kind) => (kind.startsWith('C2C_') ? { route: 'Orders' } : 'RETURNS'),
  },
  C2C_UNCOLLECTED: { label: 'See details', way: () => 'RETURNS' },
};

const buttonOf = ({ target }: SellingNotice) => lookUp(BUTTONS, target?.type ?? '');

const isAboutAccount = ({ kind }: SellingNotice) => kind === 'SELLING_RESTRICTED' || kind === 'SELLING_RESTORED';

export const noticeWay = (notice: SellingNotice): Way | undefined =>
  buttonOf(notice)?.way(String(notice.target?.id ?? ''), notice.kind) ??
  (isAboutAccount(notice) ? { route: 'AccountStatus' } : undefined);

/** The label of the notice's button. Undefined if there is nothing to open, or only a closed screen. */
export function noticeLabel(notice: SellingNotice): string | undefined {
  const way = noticeWay(notice);
  if (typeof way === 'object' && !isRouteOpen(way.route)) return undefined;
  return buttonOf(notice)?.label ?? (isAboutAccount(notice) ? 'Account status' : undefined);
}
