import { appendChatReply, Button, ThemedText, TOKENS } from '@marevo/ui';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ChatChoice } from './motorChatChoices';

interface QuestionChoicesProps {
  title?: string;
  choices: readonly ChatChoice[];
  disabled: boolean;
  /** What is typed already: the choice goes behind it. */
  draft: string;
  setDraft: (text: string) => void;
}

/** In a lower window, the choices stand in one row, so that the messages above keep their room. */
const LOW_WINDOW = 700;

/** The usual questions or answers, ready to send. */
export function QuestionChoices(props: QuestionChoicesProps) {
  const { title = 'Choose a question', choices, disabled, draft, setDraft } = props;
  const isLow = useWindowDimensions().height < LOW_WINDOW;
  const buttons = choices.map(({ label, text }) => (
    <Button
      key={label}
      size={isLow ? 'md' : 'lg'}
      variant="secondary"
      disabled={disabled}
      onPress={() => setDraft(appendChatReply(draft, text).text)}
      style={!isLow && styles.choice}
    >
      {label}
    </Button>
  ));
  return (
    <View style={styles.block}>
      <ThemedText variant="label" accessibilityRole="header">
        {title}
      </ThemedText>
      {isLow ? (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.row}
        >
          {buttons}
        </ScrollView>
      ) : (
        <View style={styles.choices}>{buttons}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: TOKENS.space[2] },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[2] },
  choice: { flexGrow: 1, flexBasis: 160 },
  row: { gap: TOKENS.space[2] },
});
