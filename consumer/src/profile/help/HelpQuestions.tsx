/*
 * Draws a list of questions in which at most one id is expanded, with its answer, its ways on and
 * its related questions underneath. It keeps no state: taps go up through onToggle, and the owner
 * sends back a new expanded id. Related questions use the same callback, so they open just as a
 * row of the list does.
 */
import { Button, IntoView, ListGroup, ListRow, Row, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { HelpQuestion } from '../../records/account/help';
import { helpActions } from './helpAnswers';

interface HelpQuestionsProps {
  /** Stands above the questions. */
  title?: string;
  questions: readonly HelpQuestion[];
  /** The id of the question that shows its answer. */
  expanded: string | undefined;
  /**
   * Called for the expanded question only, while rendering.
   */
  relatedTo: (question: HelpQuestion) => HelpQuestion[];
  onToggle: (question: HelpQuestion) => void;
  /**
   * Only these two routes can be asked for; helpActions has to map each action to one of them.
   */
  onOpen: (route: 'Orders' | 'ChatHistory') => void;
}

/** Questions; a tap shows the answer, and what solves it. */
export const HelpQuestions = ({ title, questions, expanded, relatedTo, onToggle, onOpen }: HelpQuestionsProps) => (
  <ListGroup title={title}>
    {questions.map((question) => {
      // With expanded undefined no row matches, and all answers stay closed.
      const isExpanded = question.id === expanded;
      // A question without an answer can't be opened.
      if (!question.answer) return <ListRow key={question.id} title={question.question} />;
      return (
        <View key={question.id}>
          <ListRow title={question.question} role="button" expanded={isExpanded} onPress={() => onToggle(question)} />
          {isExpanded && (
            <IntoView>
              <Answer question={question} related={relatedTo(question)} onToggle={onToggle} onOpen={onOpen} />
            </IntoView>
          )}
        </View>
      );
    })}
  </ListGroup>
);

/**
 * Takes the two callbacks from the list's own props, so their types can't drift apart.
 */
interface AnswerProps extends Pick<HelpQuestionsProps, 'onToggle' | 'onOpen'> {
  question: HelpQuestion;
  related: HelpQuestion[];
}

function Answer({ question, related, onToggle, onOpen }: AnswerProps) {
  // The route serves as key below, so it must not occur twice within one answer.
  const actions = helpActions(question);
  return (
    <Stack gap={3} style={styles.answer}>
      <ThemedText>{question.answer}</ThemedText>
      {actions.length > 0 && (
        <Row gap={2} wrap>
          {actions.map(({ route, label }) => (
            <Button key={route} size="sm" variant="secondary" onPress={() => onOpen(route)}>
              {label}
            </Button>
          ))}
        </Row>
      )}
      {related.length > 0 && (
        <Stack gap={1}>
          <ThemedText variant="caption">Related questions</ThemedText>
          <ListGroup>
            {related.map((one) => (
              <ListRow key={one.id} title={one.question} onPress={() => onToggle(one)} />
            ))}
          </ListGroup>
        </Stack>
      )}
    </Stack>
  );
}

/**
 * Padded at the sides and below only; the row above brings the answer close to its question.
 */
const styles = StyleSheet.create({
  answer: { paddingHorizontal: TOKENS.space[4], paddingBottom: TOKENS.space[4] },
});
