/*
 * Shows either the list of units or, in its place, one editor: the form for a new unit or the one
 * for the unit being changed. useOneOpen holds which of these is open, and its result drives that
 * choice, the wrapper of each card and the card's callbacks. Without the 'organization.manage'
 * permission the list can still be read, but the editors and the add button stay away.
 */
import { Button, Stack, TapShield, ThemedText } from '@marevo/ui';
import type { BusinessManagementRecord } from '../../../records/business/management';
import type { Management } from '../useManagement';
import { useOneOpen } from '../useOneOpen';
import { AddUnit, useNewUnit } from './AddUnit';
import { ChangeUnit } from './ChangeUnit';
import { UnitCard } from './UnitCard';

interface PlacesProps {
  record: BusinessManagementRecord;
  management: Management;
}

/** The departments, projects and places of the business. */
export function Places({ record, management }: PlacesProps) {
  // A draft of a new unit that is already touched makes the page start with the add form open. The
  // flag feeds an initial state, so a later change of it opens nothing.
  const opened = useOneOpen(management, useNewUnit().isTouched);
  const { units, districts, permissions } = record;
  const canManage = permissions.includes('organization.manage');
  // Undefined when nothing is being changed and also when the id is no longer in the record, in
  // which case the list comes back.
  const changed = units.find(({ id }) => id === opened.changedId);
  const editor = { districts, management, onClose: opened.close };
  const intro = <ThemedText>Use these only if your business needs them.</ThemedText>;

  if (canManage && (opened.isNew || changed)) {
    return (
      <Stack gap={4}>
        {intro}
        {changed ? <ChangeUnit key={changed.id} {...editor} unit={changed} /> : <AddUnit {...editor} />}
      </Stack>
    );
  }
  return (
    <Stack gap={4}>
      {intro}
      {canManage && (
        <Button disabled={management.busy} onPress={opened.openNew}>
          Add a department, project or place
        </Button>
      )}
      {units.length === 0 && <ThemedText tone="muted">No departments, projects or places added.</ThemedText>}
      {units.map((unit) => {
        const { id } = unit;
        const Place = opened.placeOf(id);
        return (
          <Place key={id}>
            <UnitCard unit={unit} canManage={canManage} management={management} {...opened.rowOf(id)} />
          </Place>
        );
      })}
      <TapShield />
    </Stack>
  );
}
