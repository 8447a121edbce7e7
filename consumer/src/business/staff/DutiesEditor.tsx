/*
 * Lays out the form for a person's duties, both for an invitation and for a later change. It keeps
 * no values of its own: they come in through duties, and each field reports a partial change for
 * the caller's form to take in. While a change is being sent, its own fields and Cancel are
 * disabled.
 */
import { AnswerAlert, Button, IntoView, Select, Stack, TapShield, ThemedText } from '@marevo/ui';
import type { ReactNode } from 'react';
import type { BusinessManagementRecord, StaffDuties } from '../../records/business/management';
import { AssignmentChoices } from './AssignmentChoices';
import { DutyChoice } from './DutyChoice';

interface DutiesEditorProps {
  title: string;
  /**
   * Supplies the duties and units on offer, not the values being edited.
   */
  record: BusinessManagementRecord;
  duties: StaffDuties;
  /**
   * Gets only what changes: another role gives { role: 'ADMIN' } and leaves duties and assignments
   * alone.
   */
  change: (change: Partial<StaffDuties>) => void;
  /** Begins with the single duties, not with those that go together. */
  showsEach?: boolean;
  busy: boolean;
  problem?: string;
  sendLabel: string;
  /**
   * Says whether enough is filled in to send. Being busy is told apart from it, through the
   * loading state of the button.
   */
  canSend: boolean;
  onSend: () => void;
  onCancel: () => void;
  /** Fields that come before the duties. */
  children?: ReactNode;
}

/**
 * Any value other than ADMIN is taken as MEMBER when it is chosen, so the role of owner cannot be
 * given here.
 */
const ROLES = [
  { value: 'MEMBER', label: 'Staff — only selected duties' },
  { value: 'ADMIN', label: 'Business helper — also manage departments, projects and places' },
];

/** What somebody may do, and where they belong. */
export function DutiesEditor({
  title,
  record,
  duties,
  change,
  showsEach = false,
  busy,
  problem,
  sendLabel,
  canSend,
  onSend,
  onCancel,
  children,
}: DutiesEditorProps) {
  // AssignmentChoices gets all units, as it leaves out the closed ones itself.
  return (
    <Stack gap={4}>
      <IntoView>
        <ThemedText variant="heading" accessibilityRole="header">
          {title}
        </ThemedText>
      </IntoView>
      {children}
      <Select
        label="What will they do?"
        options={ROLES}
        value={duties.role}
        disabled={busy}
        onValueChange={(role) => change({ role: role === 'ADMIN' ? 'ADMIN' : 'MEMBER' })}
      />
      <ThemedText>Choose what this person is allowed to do. Only the owner can give or remove access.</ThemedText>
      <DutyChoice
        options={record.tasks}
        tasks={duties.tasks}
        showsEach={showsEach}
        disabled={busy}
        onChange={(tasks) => change({ tasks })}
      />
      <AssignmentChoices units={record.units} duties={duties} disabled={busy} change={change} />
      <ThemedText variant="bodySmall" tone="muted">
        Assignments organize records. They do not give extra buying or payment permissions.
      </ThemedText>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      <Button block loading={busy} disabled={!canSend} onPress={onSend}>
        {sendLabel}
      </Button>
      <Button block variant="secondary" disabled={busy} onPress={onCancel}>
        Cancel
      </Button>
      <TapShield />
    </Stack>
  );
}
