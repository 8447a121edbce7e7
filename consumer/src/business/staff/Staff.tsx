import { Button, IntoView, ListGroup, Stack, TapShield } from '@marevo/ui';
import { Fragment } from 'react';
import type { BusinessManagementRecord } from '../../records/business/management';
import { ChangeDuties } from './ChangeDuties';
import { InviteStaff, useInvitation } from './InviteStaff';
import { PersonRow } from './PersonRow';
import type { Management } from './useManagement';
import { useOneOpen } from './useOneOpen';

interface StaffProps {
  record: BusinessManagementRecord;
  management: Management;
}

/** The people of the business. */
export function Staff({ record, management }: StaffProps) {
  const opened = useOneOpen(management, useInvitation().isTouched);
  const canManage = record.permissions.includes('staff.manage');
  const changed = record.staff.find(({ id }) => id === opened.idOf('CHANGE'));
  const editor = { record, management, onClose: opened.close };

  if (canManage && opened.isNew) return <InviteStaff {...editor} />;
  if (canManage && changed) return <ChangeDuties key={changed.id} {...editor} person={changed} />;
  return (
    <Stack gap={4}>
      {canManage && (
        <Button icon="users" disabled={management.busy} onPress={opened.openNew}>
          Invite someone
        </Button>
      )}
      <ListGroup title="People in your business">
        {record.staff.map((person) => {
          const { id } = person;
          const Place = opened.idOf('SEEN') === id ? IntoView : Fragment;
          return (
            <Place key={id}>
              <PersonRow
                person={person}
                canManage={canManage}
                management={management}
                isAsking={opened.idOf('QUESTION') === id}
                onChange={() => opened.change(id)}
                onAsk={() => opened.ask(id)}
                onClose={opened.close}
              />
            </Place>
          );
        })}
      </ListGroup>
      <TapShield />
    </Stack>
  );
}
