import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '../../controls/icons/Icon';
import { TextInput } from '../../controls/inputs/TextInput';
import { Pressable } from '../../controls/Pressable';
import { useHighlight } from '../../controls/useHighlight';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';

interface PasswordFieldProps {
  label: string;
  value: string;
  onChange: (password: string) => void;
  hint?: string;
  error?: string;
  /** The user chooses a password, instead of typing an old one. */
  isNew?: boolean;
  onSubmit?: () => void;
  testID: string;
}

export function PasswordField({ label, value, onChange, hint, error, isNew, onSubmit, testID }: PasswordFieldProps) {
  const [hidden, setHidden] = useState(true);
  return (
    <TextInput
      label={label}
      value={value}
      onChangeText={onChange}
      helperText={hint}
      error={error}
      secureTextEntry={hidden}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete={isNew ? 'new-password' : 'current-password'}
      textContentType={isNew ? 'newPassword' : 'password'}
      onSubmitEditing={onSubmit}
      testID={testID}
      trailing={<RevealToggle hidden={hidden} onPress={() => setHidden(!hidden)} testID={`${testID}-toggle`} />}
    />
  );
}

function RevealToggle({ hidden, onPress, testID }: { hidden: boolean; onPress: () => void; testID: string }) {
  const { textMuted } = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={hidden ? 'Show password' : 'Hide password'}
      hitSlop={10}
      onPress={onPress}
      {...handlers}
      style={[styles.toggle, focusRing]}
    >
      <Icon name={hidden ? 'eye' : 'eye-off'} size={20} color={textMuted} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  toggle: {
    minWidth: TOKENS.touchTarget,
    minHeight: TOKENS.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
