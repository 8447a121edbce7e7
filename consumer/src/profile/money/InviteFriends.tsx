import {
  Badge,
  formatDate,
  InviteEarnWallet,
  ListGroup,
  ListRow,
  QueryState,
  ReferralEarningsSummary,
  Screen,
  Section,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { apiFetch } from '../../api/apiFetch';
import { getInviteEarn, listInvitations } from '../../api/calls/account';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { REFERRAL_STATUS_LABEL, type ReferralInvitation } from '../../records/account/referrals';
import { useCustomerScope } from '../../session/ConsumerAuthContext';
import { joined } from '../../texts/joined';

const MOST_NOTICES = 10;

/** Who joined through the customer, and the money from it. */
export function InviteFriends({ navigation }: ConsumerScreenProps<'InviteFriends'>) {
  const invitations = useQuery({ queryKey: ['invitations'], queryFn: listInvitations, retry: false });
  const overview = useQuery({ queryKey: ['invite-earn'], queryFn: getInviteEarn, retry: false });
  const customer = useCustomerScope() ?? '';
  const notices = overview.data?.notices?.slice(0, MOST_NOTICES) ?? [];
  return (
    <Screen title="Referral history" back={{ label: 'More', onPress: () => navigation.navigate('More') }} width="form">
      <Section title="People you invited">
        <QueryState
          query={invitations}
          compact
          skeletonRows={3}
          isEmpty={(all) => !all.some(hasJoined)}
          empty={{
            title: 'Nobody has joined yet.',
            description: 'Friends appear here once they create their Marevo account.',
          }}
        >
          {(all) => <ListGroup>{all.filter(hasJoined).map(personRow)}</ListGroup>}
        </QueryState>
      </Section>
      <Section title="Rewards">
        <QueryState query={overview} compact>
          {({ earnings }) => <ReferralEarningsSummary earnings={earnings} />}
        </QueryState>
      </Section>
      <Section title="Withdraw">
        <InviteEarnWallet apiFetch={apiFetch} base="/invite-earn/consumer" owner={customer} />
      </Section>
      {notices.length > 0 && (
        <Section title="Updates">
          <ListGroup>
            {notices.map(({ notice_id, title, body, created_at }) => (
              <ListRow key={notice_id} title={title} subtitle={`${body} · ${formatDate(created_at)}`} />
            ))}
          </ListGroup>
        </Section>
      )}
    </Screen>
  );
}

/** An invitation that never led to an account is not listed. */
const hasJoined = ({ status, signed_up_at }: ReferralInvitation) =>
  status === 'SIGNED_UP' || status === 'ACTIVE' || Boolean(signed_up_at);

function personRow({
  referral_id,
  status,
  invited_at,
  signed_up_at,
  invitee_phone_masked,
  channel,
}: ReferralInvitation) {
  const { label, tone } = REFERRAL_STATUS_LABEL[status] ?? { label: 'Invited', tone: 'neutral' as const };
  return (
    <ListRow
      key={referral_id}
      title={invitee_phone_masked ?? 'Friend who joined'}
      subtitle={joined([channel?.replace('_', ' ').toLowerCase(), formatDate(signed_up_at ?? invited_at)], ' · ')}
      meta={<Badge tone={tone}>{label}</Badge>}
    />
  );
}
