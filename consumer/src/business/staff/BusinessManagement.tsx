/*
 * Shows the people and the units of a business on two tabs, once the management record has been
 * read. A single useManagement object holds the record, the state of changes and the actions. It
 * is passed to the tab in front, so the tabs, their contents and Refresh go by the same busy
 * state.
 */
import { Button, InlineAlert, Row, Stack, Tabs, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { Outdated } from '../../orders/Outdated';
import { Places } from './places/Places';
import { Staff } from './Staff';
import { useManagement } from './useManagement';

const TABS = [
  { key: 'staff', label: 'My staff' },
  { key: 'places', label: 'Departments, projects and places' },
];

/** Who works for the business, what each may do, and how the business is organised. */
export function BusinessManagement() {
  const management = useManagement();
  const [tab, setTab] = useState('staff');
  const { record, problem, isReading, busy, refresh } = management;
  // Without a record, a problem takes up the whole screen; with one, it is only noted beside
  // Refresh.
  if (!record) {
    return problem ? (
      <InlineAlert tone="alert" action={{ label: 'Try again', onPress: refresh }}>
        {problem}
      </InlineAlert>
    ) : (
      <ThemedText>Getting your business settings…</ThemedText>
    );
  }
  const seesStaff = record.permissions.includes('staff.view');
  // Without staff.view the places are shown although the state still says 'staff', and there are
  // no tabs to switch.
  const Shown = seesStaff && tab === 'staff' ? Staff : Places;
  return (
    <Stack gap={4}>
      {seesStaff && (
        // While a change is being sent, its tab stays in front.
        <Tabs accessibilityLabel="Staff and places" tabs={TABS} active={tab} onChange={(key) => busy || setTab(key)} />
      )}
      <Shown record={record} management={management} />
      <Row>
        <Button variant="secondary" loading={isReading && !busy} disabled={busy} onPress={refresh}>
          Refresh
        </Button>
        {problem && <Outdated text={problem} />}
      </Row>
    </Stack>
  );
}
