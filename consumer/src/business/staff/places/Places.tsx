import { Button, IntoView, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { BusinessManagementRecord } from '../../../records/business/management';
import type { Management } from '../useManagement';
import { AddUnit, useNewUnit } from './AddUnit';
import { ChangeUnit } from './ChangeUnit';
import { UnitCard } from './UnitCard';

interface PlacesProps {
  record: BusinessManagementRecord;
  management: Management;
}

/** What is open, one thing at a time. "SEEN": what the user has just looked at. */
type Opened = { part: 'NEW' } | { part: 'CHANGE' | 'CLOSING' | 'SEEN'; id: string };

/** The departments, projects and places of the business. */
export function Places({ record, management }: PlacesProps) {
  const hasBegun = useNewUnit().isTouched;
  const canManage = record.permissions.includes('organization.manage');
  const [opened, setOpened] = useState<Opened | undefined>(hasBegun ? { part: 'NEW' } : undefined);
  const open = (next: Opened) => {
    management.forgetOutcome();
    setOpened(next);
  };
  const openedId = opened && 'id' in opened ? opened.id : undefined;
  const unit = record.units.find(({ id }) => id === openedId);
  const editor = { management, districts: record.districts };

  return (
    <Stack gap={4}>
      <ThemedText>Use these only if your business needs them.</ThemedText>
      {canManage && opened?.part === 'NEW' ? (
        <AddUnit {...editor} onClose={() => setOpened(undefined)} />
      ) : canManage && opened?.part === 'CHANGE' && unit ? (
        <ChangeUnit key={unit.id} {...editor} unit={unit} onClose={() => setOpened({ part: 'SEEN', id: unit.id })} />
      ) : (
        <>
          {canManage && (
            <Button disabled={management.busy} onPress={() => open({ part: 'NEW' })}>
              Add a department, project or place
            </Button>
          )}
          {record.units.length === 0 && <ThemedText tone="muted">No departments, projects or places added.</ThemedText>}
          {record.units.map((one) => {
            const card = (
              <UnitCard
                key={one.id}
                unit={one}
                canManage={canManage}
                management={management}
                isAsking={opened?.part === 'CLOSING' && one === unit}
                onChange={() => open({ part: 'CHANGE', id: one.id })}
                onAsk={() => open({ part: 'CLOSING', id: one.id })}
                onClose={() => setOpened(undefined)}
              />
            );
            return opened?.part === 'SEEN' && one === unit ? <IntoView key={one.id}>{card}</IntoView> : card;
          })}
        </>
      )}
    </Stack>
  );
}
