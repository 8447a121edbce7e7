/*
 * Gathers the smaller parts of the assistant on one page: the floating button, the way back, the
 * tab bar, an authored message and the help dialog. Page holds the little state they need, namely
 * the active route, a count of presses and whether the dialog is open. Nothing navigates or
 * reaches a server.
 */
import {
  AssistantAuthor,
  AssistantBackBar,
  AssistantFab,
  Button,
  ChatBubble,
  ChatSupportDialog,
  PrimaryTabBar,
  ThemedText,
} from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sample } from '../../frame/Sample';

/**
 * Maps the roles of the tabs to route names. The state in Page holds the names, not the keys, so
 * it starts with 'Ask' and must follow a change made here.
 */
const ROUTES = { assistant: 'Ask', app: 'Home', history: 'Past' };
const TOPICS = ['Order problem', 'Payment problem', 'Something else'];

export function Page() {
  const [route, setRoute] = useState('Ask');
  // Zero counts as false, so the hint about the words shows until the first press; after that the
  // count takes its place.
  const [pressed, setPressed] = useState(0);
  // Choosing a topic closes the dialog just as onClose does; the choice itself is not kept.
  const [help, setHelp] = useState(false);
  return (
    <>
      <Sample name="Over a screen">
        <View style={styles.screen}>
          <ThemedText tone="muted">
            {pressed
              ? `Pressed ${pressed} times`
              : 'The words stay for five seconds after the start. Reload the page to see them again.'}
          </ThemedText>
          <AssistantFab onPress={() => setPressed(pressed + 1)} />
        </View>
      </Sample>
      <Sample name="Way back from the assistant">
        <AssistantBackBar onBack={() => undefined} />
        <AssistantBackBar onBack={() => undefined} label="Orders of the Nakasero Market Traders Association" />
      </Sample>
      <Sample name="Primary tabs">
        <PrimaryTabBar activeRoute={route} routes={ROUTES} navigate={setRoute} />
      </Sample>
      <Sample name="A message of the assistant">
        <ChatBubble>
          <AssistantAuthor />
          <ThemedText>I found three shops that sell rice.</ThemedText>
        </ChatBubble>
      </Sample>
      <Sample name="Help topics">
        <Button variant="secondary" onPress={() => setHelp(true)}>
          Get help
        </Button>
        <ChatSupportDialog open={help} onClose={() => setHelp(false)}>
          {TOPICS.map((topic) => (
            <Button key={topic} block variant="secondary" onPress={() => setHelp(false)}>
              {topic}
            </Button>
          ))}
        </ChatSupportDialog>
      </Sample>
    </>
  );
}

/**
 * A fixed height gives the floating button a screen-like area to lie over, even when the text
 * above it is short.
 */
const styles = StyleSheet.create({ screen: { height: 220 } });
