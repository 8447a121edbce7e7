import { ListGroup } from '../../../controls/lists/ListGroup';
import { ListRow } from '../../../controls/lists/ListRow';
import { formatDate } from '../../../format/formatDate';
import type { RegisteredReferral } from '../BdpDashboard';
import { channelTitle } from './referralTexts';

export function RegisteredReferrals({ referrals }: { referrals: RegisteredReferral[] }) {
  return (
    <ListGroup title="Referred registrations">
      {referrals.map(({ referral_id, invite_channel, status, registered_at }) => {
        const state = status.toLowerCase().replaceAll('_', ' ');
        const subtitle = registered_at ? `${state} · ${formatDate(registered_at)}` : state;
        return <ListRow key={referral_id} title={channelTitle(invite_channel)} subtitle={subtitle} />;
      })}
    </ListGroup>
  );
}
