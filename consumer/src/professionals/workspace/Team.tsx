/*
 * Lists the members of a business profile, removes one after a question, and adds one by email in
 * either of two roles. The email lives in a form handed in from the workspace, so it is the same
 * text under every profile. Both kinds of write go through the profile's own hook under the name
 * "team", and one failure note therefore serves adding and removing.
 */
import { Button, Card, ConfirmDialog, codeWords, ListGroup, Row, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';
import type { CustomerForm } from '../../shared/useCustomerForm';
import { FailureNote } from '../FailureNote';
import { WholeTextRow } from '../WholeTextRow';
import type { useOwnProfile } from './useOwnProfile';

interface TeamProps {
  own: ReturnType<typeof useOwnProfile>;
  profile: ProfessionalApplication;
  /** The form for the next member. */
  member: CustomerForm<{ email: string }>;
}

/** Who else works under a business profile. */
export function Team({ own, profile, member }: TeamProps) {
  const { email } = member.values;
  const { work, addMember, removeMember } = own;
  const members = profile.members ?? [];
  // Holds the id of the member the dialog asks about, or undefined while nothing is asked.
  const [asked, setAsked] = useState<string>();
  // Looked up anew at each render. If a fresh read no longer holds this member, the dialog closes
  // by itself.
  const askedMember = members.find(({ member_id }) => member_id === asked);
  // The dialog stays open and busy during the write, then closes whether or not it succeeded. A
  // failure is read from the note under the form, which the open dialog would leave behind it.
  const remove = async () => {
    if (asked) await removeMember(asked);
    setAsked(undefined);
  };
  // Builds both buttons, which differ only in role and label. The form itself goes along with the
  // write, so that the write can note what was sent.
  const add = (role: 'PROFESSIONAL' | 'ADMIN', label: string) => (
    <Button
      variant="secondary"
      disabled={email.trim() === '' || work.busy}
      onPress={() => void addMember(email, role, member)}
    >
      {label}
    </Button>
  );
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">Team</ThemedText>
        {members.length > 0 && (
          <ListGroup>
            {members.map(({ member_id, role, account_id }) => (
              <WholeTextRow
                key={member_id}
                role="button"
                title={codeWords(role)}
                text={`Account ${account_id.slice(-6)} · tap to remove`}
                disabled={work.busy}
                onPress={() => setAsked(member_id)}
              />
            ))}
          </ListGroup>
        )}
        <TextInput
          label="Add a team member by their Marevo account email"
          value={email}
          onChangeText={(typed) => member.change({ email: typed })}
          inputMode="email"
          autoCapitalize="none"
          autoCorrect={false}
        />
        <Row wrap gap={2}>
          {add('PROFESSIONAL', 'Add professional')}
          {add('ADMIN', 'Add administrator')}
        </Row>
        <FailureNote text={work.failureOf('team')} />
      </Stack>
      <ConfirmDialog
        open={askedMember !== undefined}
        title="Remove this team member?"
        body={`Account ${askedMember?.account_id.slice(-6)} can no longer work under this profile.`}
        confirmLabel="Remove"
        confirmVariant="danger"
        busy={work.busy}
        onConfirm={() => void remove()}
        onCancel={() => setAsked(undefined)}
      />
    </Card>
  );
}
