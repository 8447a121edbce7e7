/*
 * Shows the list of people or, in its place, the editor for an invitation or for one person's
 * duties. useOneOpen tells which is open. Both editors need staff.manage, so without it the list
 * is shown whatever was opened.
 */
import { Button, ListGroup, Stack, TapShield } from '@marevo/ui';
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
  // Reads the same kept form as InviteStaff, so a draft is known here before its editor is shown.
  const opened = useOneOpen(management, useInvitation().isTouched);
  const canManage = record.permissions.includes('staff.manage');
  // Looked up in the present record, so the editor gets the newest version of the person. If they
  // are no longer in it, the list returns.
  const changed = record.staff.find(({ id }) => id === opened.changedId);
  const editor = { record, management, onClose: opened.close };

  if (canManage && opened.isNew) return <InviteStaff {...editor} />;
  // The key gives each person a fresh editor, without state from the one before.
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
          const Place = opened.placeOf(id);
          return (
            <Place key={id}>
              <PersonRow person={person} canManage={canManage} management={management} {...opened.rowOf(id)} />
            </Place>
          );
        })}
      </ListGroup>
      <TapShield />
    </Stack>
  );
}
