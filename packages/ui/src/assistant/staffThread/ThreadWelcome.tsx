import { StyleSheet, View } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { EmptyState } from '../../states/EmptyState';
import { TOKENS } from '../../theme/tokens';

interface ThreadWelcomeProps {
  guidanceOnly: boolean;
  suggestions?: readonly string[];
  suggestionsDisabled: boolean;
  onSuggestion: (text: string) => void;
}

/** Invites to the first question. */
export function ThreadWelcome({
  guidanceOnly,
  suggestions = [],
  suggestionsDisabled,
  onSuggestion,
}: ThreadWelcomeProps) {
  return (
    <EmptyState
      icon="assistant"
      title="What do you need help with?"
      description={
        guidanceOnly
          ? 'Ask about your food, orders or money. I can explain what to do.'
          : 'Ask about your work. I can explain and suggest; you decide and tap.'
      }
    >
      {suggestions.length > 0 && (
        <View style={styles.suggestions}>
          {suggestions.map((text) => (
            <Button
              key={text}
              size="sm"
              variant="secondary"
              disabled={suggestionsDisabled}
              onPress={() => onSuggestion(text)}
            >
              {text}
            </Button>
          ))}
        </View>
      )}
    </EmptyState>
  );
}

const styles = StyleSheet.create({
  suggestions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: TOKENS.space[2],
    paddingTop: TOKENS.space[4],
  },
});
