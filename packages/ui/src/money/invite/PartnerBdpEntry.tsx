import { useState } from 'react';
import { ListGroup } from '../../controls/lists/ListGroup';
import { ListRow } from '../../controls/lists/ListRow';
import { IntoView } from '../../layout/IntoView';
import { Stack } from '../../layout/Stack';
import { BdpInviteEarnCard } from './BdpInviteEarnCard';
import type { InviteRequest } from './inviteCalls';

interface PartnerBdpEntryProps {
  apiFetch: InviteRequest;
  /** Names whose money this is: a withdrawal without a known outcome is remembered under it. */
  owner: string;
  label?: string;
}

/** A row that shows and hides the invitations of somebody with other work on Marevo. */
export function PartnerBdpEntry({ apiFetch, owner, label = 'BDP' }: PartnerBdpEntryProps) {
  const [open, setOpen] = useState(false);
  return (
    <Stack>
      <ListGroup>
        <ListRow
          icon="user-plus"
          title={label}
          subtitle="Invitations, referrals and earnings"
          role="button"
          expanded={open}
          onPress={() => setOpen(!open)}
        />
      </ListGroup>
      {open && (
        <IntoView>
          <BdpInviteEarnCard apiFetch={apiFetch} base="/invite-earn/bdp" owner={owner} />
        </IntoView>
      )}
    </Stack>
  );
}
