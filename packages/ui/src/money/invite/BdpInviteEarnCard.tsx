import { Fragment } from 'react';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import { LoadingSkeleton } from '../../states/LoadingSkeleton';
import { BdpApplication } from './BdpApplication';
import { isPaused } from './BdpDashboard';
import { type BdpView, type BdpViewOptions, bdpView } from './bdpView';
import { ChannelInvites } from './ChannelInvites';
import { InviteEarnWallet } from './InviteEarnWallet';
import type { InviteRequest } from './inviteCalls';
import { PartnerEarnings } from './PartnerEarnings';
import { UniversalCode } from './UniversalCode';
import { useInvitationPartner } from './useInvitationPartner';

const DEFAULT_BDP_BASE = '/operations/business-development-partner';

interface BdpInviteEarnCardProps extends Partial<BdpViewOptions> {
  apiFetch: InviteRequest;
  base?: string;
  /** Names whose money this is: a withdrawal without a known outcome is remembered under it. */
  owner: string;
  /** In agent mode, leads to the screen that shows the wallet. */
  onOpenMoney?: () => void;
  testID?: string;
}

/** Inviting people to Marevo: the application to become a partner, the codes, and the money that they bring. */
export function BdpInviteEarnCard({
  apiFetch,
  base = DEFAULT_BDP_BASE,
  owner,
  hidePudoInvites = false,
  agentMode = false,
  moneyOnly = false,
  onOpenMoney,
  testID = 'bdp-invite-earn',
}: BdpInviteEarnCardProps) {
  const opensMoney = agentMode && !moneyOnly && onOpenMoney;
  const partner = useInvitationPartner({ apiFetch, base, owner, hasWallet: !opensMoney });
  const { state, dashboard, error, reading, load } = partner;
  if (!state) {
    if (!error) {
      return (
        <ThemedText tone="muted" testID={`${testID}-loading`}>
          {'Loading Invite & Earn…'}
        </ThemedText>
      );
    }
    return (
      <Stack gap={3}>
        <InlineAlert tone="alert">{error}</InlineAlert>
        <TryAgain loading={reading} onPress={load} />
      </Stack>
    );
  }

  const view = bdpView(state, dashboard, { agentMode, moneyOnly, hidePudoInvites });
  // Above the money stands only a heading.
  const Frame = view.show === 'money' ? Fragment : Card;
  return (
    <Stack testID={testID}>
      <Frame>
        <Stack gap={3}>
          {error !== '' && <AnswerAlert tone="alert">{error}</AnswerAlert>}
          {dashboard && isPaused(dashboard) && (
            <InlineAlert>The programme is paused: new invitations are not attributed right now.</InlineAlert>
          )}
          <Invitations partner={partner} view={view} hidePudoInvites={hidePudoInvites} owner={owner} testID={testID} />
        </Stack>
      </Frame>
      {state.bdp?.status === 'ACTIVE' && (
        <>
          {dashboard && (
            <PartnerEarnings dashboard={dashboard} agentMode={agentMode} moneyOnly={moneyOnly} testID={testID} />
          )}
          {!dashboard && reading && <LoadingSkeleton shape="cards" rows={2} label="Loading your earnings" />}
          {opensMoney ? (
            <Button block icon="wallet" onPress={onOpenMoney}>
              My money
            </Button>
          ) : (
            <InviteEarnWallet
              apiFetch={apiFetch}
              base={base}
              owner={owner}
              onNews={partner.refresh}
              testID={`${testID}-wallet`}
            />
          )}
        </>
      )}
    </Stack>
  );
}

interface InvitationsProps {
  partner: ReturnType<typeof useInvitationPartner>;
  view: BdpView;
  hidePudoInvites: boolean;
  owner: string;
  testID: string;
}

function Invitations({ partner, view, hidePudoInvites, owner, testID }: InvitationsProps) {
  const { dashboard, error, reading, load } = partner;
  switch (view.show) {
    case 'notReady':
      return (
        <>
          <InlineAlert tone={view.tone}>{view.text}</InlineAlert>
          <TryAgain loading={reading} onPress={load} />
        </>
      );
    case 'application':
      return (
        <BdpApplication
          refusal={view.refusal}
          hidePudoInvites={hidePudoInvites}
          busy={partner.applying}
          owner={owner}
          onApply={partner.apply}
          testID={testID}
        />
      );
    case 'waiting':
      return (
        <ThemedText testID={`${testID}-pending`}>
          Your application is with Marevo for review. Your invitation codes appear here once it is approved.
        </ThemedText>
      );
    case 'suspended':
      return <InlineAlert tone="alert">{view.text}</InlineAlert>;
    case 'noDashboard':
      if (error) return <TryAgain loading={reading} onPress={load} />;
      return <ThemedText tone="muted">Loading your dashboard…</ThemedText>;
    case 'money':
      return <ThemedText variant="heading">{'Invite & Earn money'}</ThemedText>;
    case 'code':
      return (
        dashboard && <UniversalCode invite={view.invite} dashboard={dashboard} onError={partner.say} testID={testID} />
      );
    case 'channels':
      return <ChannelInvites channels={view.channels} testID={testID} />;
  }
}

function TryAgain({ loading, onPress }: { loading: boolean; onPress: () => void }) {
  return (
    <Button variant="secondary" icon="refresh" loading={loading} onPress={onPress}>
      Try again
    </Button>
  );
}
