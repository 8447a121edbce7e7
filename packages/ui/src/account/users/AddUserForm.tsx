import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { Select } from '../../controls/inputs/Select';
import type { SelectOption } from '../../controls/inputs/selectOption';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import { TOKENS } from '../../theme/tokens';
import type { ManagedUser } from './manageUsersApi';

interface AddUserFormProps {
  roles: readonly SelectOption[];
  defaultRole: string;
  busy: boolean;
  /** The form is emptied with `onAdded`, and keeps what was typed until then. */
  onAdd: (user: Pick<ManagedUser, 'name' | 'phone' | 'role'>, onAdded: () => void) => void;
}

export function AddUserForm({ roles, defaultRole, busy, onAdd }: AddUserFormProps) {
  const [name, setName] = useState('');
  const [phone, setPhone] = useState('');
  const [role, setRole] = useState(defaultRole);

  const clear = () => {
    setName('');
    setPhone('');
    setRole(defaultRole);
  };

  return (
    <Card style={styles.card}>
      <ThemedText variant="heading" style={styles.heading}>
        Add a user
      </ThemedText>
      <TextInput label="Name" value={name} onChangeText={setName} testID="manage-users-name" />
      <TextInput
        label="Phone number"
        value={phone}
        onChangeText={setPhone}
        keyboardType="phone-pad"
        testID="manage-users-phone"
      />
      <Select label="Role" options={roles} value={role} onValueChange={setRole} testID="manage-users-role" />
      <Button
        disabled={busy || !name.trim() || !phone.trim()}
        onPress={() => onAdd({ name: name.trim(), phone: phone.trim(), role }, clear)}
        testID="manage-users-add"
      >
        Add user
      </Button>
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: TOKENS.space[4] }, heading: { fontWeight: '700' } });
