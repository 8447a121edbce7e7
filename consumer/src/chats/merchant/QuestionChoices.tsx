import { Button, ThemedText, TOKENS } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { motorChatChoices } from './motorChatChoices';

interface QuestionChoicesProps {
  disabled: boolean;
  onChoose: (text: string) => void;
}

/** The usual questions about a spare part, ready to send. */
export function QuestionChoices({ disabled, onChoose }: QuestionChoicesProps) {
  return (
    <View style={styles.block}>
      <ThemedText variant="label" accessibilityRole="header">
        Choose a question
      </ThemedText>
      <View style={styles.choices}>
        {motorChatChoices('PART', 'BUYER').map(({ label, text }) => (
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
