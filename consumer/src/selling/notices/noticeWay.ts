import { lookUp } from '@marevo/ui';
import type { SellingNotice } from '../../api/calls/sellerHub';
import type { ScreenTarget } from '../../navigation/openScreen';
import type { SellerHubSection } from '../hub/SellerHubSection';

type Way = SellerHubSection | ScreenTarget;

/** Where a notice leads: to a section of the seller's page, or to another screen. */
export const noticeWay = (notice: SellingNotice): Way | undefined =>
  wayToTarget(notice) ?? (isAboutAccount(notice) ? { route: 'AccountStatus' } : undefined);

/** What its button says; none when there is nothing to open. */
export const noticeLabel = (notice: SellingNotice): string | undefined =>
  lookUp(OPEN_LABEL, notice.target?.type ?? '') ?? (isAboutAccount(notice) ? 'Account status' : undefined);

const OPEN_LABEL: Record<string, string> = {
  C2C_THREAD: 'Read message',
  C2C_LISTING: 'Open item',
  C2C_SALE: 'See sales',
  ORDER: 'See details',
  C2C_RETURN: 'See details',
  C2C_UNCOLLECTED: 'See details',
};

const isAboutAccount = ({ kind }: SellingNotice) => kind === 'SELLING_RESTRICTED' || kind === 'SELLING_RESTORED';

function wayToTarget({ kind, target }: SellingNotice): Way | undefined {
  if (target?.type === 'C2C_SALE') return 'EARNINGS';
  if (target?.type === 'C2C_UNCOLLECTED') return 'RETURNS';
  // Others are about things that the customer bought from people.
  if (target?.type === 'C2C_RETURN') return kind.startsWith('C2C_') ? { route: 'Orders' } : 'RETURNS';
  if (!target?.id) return undefined;
  const id = String(target.id);
  if (target.type === 'C2C_LISTING') return { route: 'SellListing', params: { listingId: id } };
  if (target.type === 'C2C_THREAD') return { route: 'C2cChat', params: { threadId: id } };
  if (target.type === 'ORDER') return { route: 'OrderDetail', params: { orderId: id } };
  return undefined;
}
