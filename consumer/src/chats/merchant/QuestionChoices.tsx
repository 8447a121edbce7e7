import { Button, ThemedText, TOKENS } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { ChatChoice } from './motorChatChoices';

interface QuestionChoicesProps {
  title?: string;
  choices: readonly ChatChoice[];
  disabled: boolean;
  onChoose: (text: string) => void;
}

/** The usual questions or answers, ready to send. */
export function QuestionChoices({ title = 'Choose a question', choices, disabled, onChoose }: QuestionChoicesProps) {
  return (
    <View style={styles.block}>
      <ThemedText variant="label" accessibilityRole="header">
        {title}
      </ThemedText>
      <View style={styles.choices}>
        {choices.map(({ label, text }) => (
          <Button
            key={label}
            size="lg"
            variant="secondary"
            disabled={disabled}
            onPress={() => onChoose(text)}
            style={styles.choice}
          >
            {label}
          </Button>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: TOKENS.space[2] },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[2] },
  choice: { flexGrow: 1, flexBasis: 160 },
});
