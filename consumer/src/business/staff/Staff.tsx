import { Button, IntoView, ListGroup, Stack } from '@marevo/ui';
import { useState } from 'react';
import type { BusinessManagementRecord } from '../../records/business/management';
import { ChangeDuties } from './ChangeDuties';
import { InviteStaff, useInvitation } from './InviteStaff';
import { PersonRow } from './PersonRow';
import type { Management } from './useManagement';

interface StaffProps {
  record: BusinessManagementRecord;
  management: Management;
}

/** What is open, one thing at a time. "SEEN": the person whom the user has just looked at. */
type Opened = { part: 'INVITATION' } | { part: 'DUTIES' | 'REMOVAL' | 'SEEN'; id: string };

/** The people of the business. */
export function Staff({ record, management }: StaffProps) {
  const hasBegun = useInvitation().isTouched;
  const canManage = record.permissions.includes('staff.manage');
  const [opened, setOpened] = useState<Opened | undefined>(hasBegun ? { part: 'INVITATION' } : undefined);
  const open = (next: Opened) => {
    management.forgetOutcome();
    setOpened(next);
  };
  const openedId = opened && 'id' in opened ? opened.id : undefined;
  const person = record.staff.find(({ id }) => id === openedId);

  if (canManage && opened?.part === 'INVITATION') {
    return <InviteStaff record={record} management={management} onClose={() => setOpened(undefined)} />;
  }
  if (canManage && opened?.part === 'DUTIES' && person) {
    const close = () => setOpened({ part: 'SEEN', id: person.id });
    return <ChangeDuties key={person.id} person={person} record={record} management={management} onClose={close} />;
  }
  return (
    <Stack gap={4}>
      {canManage && (
        <Button icon="users" disabled={management.busy} onPress={() => open({ part: 'INVITATION' })}>
          Invite someone
        </Button>
      )}
      <ListGroup title="People in your business">
        {record.staff.map((one) => {
          const row = (
            <PersonRow
              key={one.id}
              person={one}
              canManage={canManage}
              management={management}
              isAsking={opened?.part === 'REMOVAL' && one === person}
              onChange={() => open({ part: 'DUTIES', id: one.id })}
              onAsk={() => open({ part: 'REMOVAL', id: one.id })}
              onClose={() => setOpened(undefined)}
            />
          );
          return opened?.part === 'SEEN' && one === person ? <IntoView key={one.id}>{row}</IntoView> : row;
        })}
      </ListGroup>
    </Stack>
  );
}
