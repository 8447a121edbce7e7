import { StyleSheet } from 'react-native';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Stack } from '../../../layout/Stack';
import { useTheme } from '../../../theme/ThemeProvider';
import { TOKENS } from '../../../theme/tokens';
import { ChoiceButton, type ChoiceLook } from './ChoiceButton';
import { StepProblemAlert } from './StepProblemAlert';
import type { StepProblem } from './useRegistration';

interface RoleChoiceProps<Role extends string> {
  title: string;
  /** The label of each role, in the order shown. */
  labels: Record<Role, string>;
  looks: Record<Role, ChoiceLook>;
  chosen: readonly Role[];
  onToggle: (role: Role) => void;
  problem: StepProblem | undefined;
  /** The text of the problem that is shown here. */
  refusal: string;
  testID: string;
}

/** In which roles a business sells vehicles or property. */
export function RoleChoice<Role extends string>({
  title,
  labels,
  looks,
  chosen,
  onToggle,
  problem,
  refusal,
  testID,
}: RoleChoiceProps<Role>) {
  const { border } = useTheme();
  return (
    <Stack gap={3} style={[styles.group, { borderColor: border }]} testID={`${testID}s`}>
      <ThemedText variant="subheading">{title}</ThemedText>
      <ThemedText tone="muted">Choose one or both.</ThemedText>
      {(Object.keys(labels) as Role[]).map((role) => (
        <ChoiceButton
          key={role}
          name={labels[role]}
          look={looks[role]}
          isChosen={chosen.includes(role)}
          onPress={() => onToggle(role)}
          testID={`${testID}-${role}`}
        />
      ))}
      <StepProblemAlert problem={problem} isHere={(text) => text === refusal} />
    </Stack>
  );
}

const styles = StyleSheet.create({
  group: { padding: TOKENS.space[3], borderWidth: 1, borderRadius: TOKENS.radius.md },
});
