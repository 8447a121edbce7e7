import { InlineAlert } from '../../controls/cards/InlineAlert';
import type { SelectOption } from '../../controls/inputs/selectOption';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import { AddUserForm } from './AddUserForm';
import type { ManageUsersApi } from './manageUsersApi';
import { UserCard } from './UserCard';
import { useManagedUsers } from './useManagedUsers';

interface ManageUsersProps {
  /** Another object makes the list load again. */
  api: ManageUsersApi;
  roles: readonly SelectOption[];
  /** The role of a new user, until another one is chosen. */
  defaultRole: string;
  /** The signed-in user. */
  currentUserId: string;
}

/** Adds, changes and removes the users of one account. */
export function ManageUsers({ api, roles, defaultRole, currentUserId }: ManageUsersProps) {
  const { users, error, busy, change, changeRole } = useManagedUsers(api);
  // Once the list is there, a failure answers a tap, and has to come into view.
  const Failure = users ? AnswerAlert : InlineAlert;
  return (
    <Stack>
      {error && <Failure tone="alert">{error}</Failure>}
      <AddUserForm
        roles={roles}
        defaultRole={defaultRole}
        busy={busy}
        onAdd={(user, onAdded) => change(() => api.add(user).then(onAdded))}
      />
      {!users && <ThemedText tone="muted">Loading…</ThemedText>}
      {users?.map((user) => (
        <UserCard
          key={user.id}
          user={user}
          roles={roles}
          isSelf={user.id === currentUserId}
          busy={busy}
          onRole={(role) => void changeRole(user.id, role)}
          onStatus={(status) => change(() => api.update(user.id, { status }))}
          onRemove={() => change(() => api.remove(user.id))}
        />
      ))}
    </Stack>
  );
}
