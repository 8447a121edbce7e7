import { StyleSheet, View } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { Badge } from '../../controls/cards/Badge';
import { Card } from '../../controls/cards/Card';
import { Select } from '../../controls/inputs/Select';
import type { SelectOption } from '../../controls/inputs/selectOption';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { TOKENS } from '../../theme/tokens';
import type { ManagedUser } from './manageUsersApi';

interface UserCardProps {
  user: ManagedUser;
  roles: readonly SelectOption[];
  /** The signed-in user, who can neither suspend nor remove himself. */
  isSelf: boolean;
  busy: boolean;
  onRole: (role: string) => void;
  onStatus: (status: 'ACTIVE' | 'SUSPENDED') => void;
  onRemove: () => void;
}

export function UserCard({ user, roles, isSelf, busy, onRole, onStatus, onRemove }: UserCardProps) {
  const active = user.status === 'ACTIVE';
  return (
    <Card testID={`manage-users-row-${user.id}`} style={styles.card}>
      <Row wrap gap={2}>
        <ThemedText style={styles.name}>{user.name}</ThemedText>
        <Badge tone={active ? 'healthy' : 'alert'}>{active ? 'Active' : 'Suspended'}</Badge>
        <Badge>{roles.find(({ value }) => value === user.role)?.label ?? user.role}</Badge>
        {isSelf && <Badge>You</Badge>}
      </Row>
      <ThemedText variant="caption" tone="muted">
        {user.phone}
      </ThemedText>
      <Row wrap>
        <View style={styles.role}>
          <Select options={roles} value={user.role} onValueChange={(role) => role !== user.role && onRole(role)} />
        </View>
        {!isSelf && (
          <>
            <Button variant="secondary" disabled={busy} onPress={() => onStatus(active ? 'SUSPENDED' : 'ACTIVE')}>
              {active ? 'Suspend' : 'Reactivate'}
            </Button>
            <Button variant="danger" disabled={busy} onPress={onRemove}>
              Remove
            </Button>
          </>
        )}
      </Row>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: TOKENS.space[2] },
  name: { flexShrink: 1, fontWeight: '600' },
  role: { flexGrow: 1, flexBasis: 180, maxWidth: 320 },
});
