/*
 * Lays out the composer and, above it, what the conversation has to tell: a failed turn with a
 * retry, problems, notices, suggested follow-ups and the panel that narrows a search. What it
 * shows comes from the talk's view and the thread, and what the customer does goes back through
 * the shop's actions, so it keeps no state of its own.
 */
import { Button, ChatComposer, InlineAlert, Row, SecuritySettings, Stack, ThemedText } from '@marevo/ui';
import { useMemo } from 'react';
import { serverMessage } from '../../api/serverMessage';
import { ConversationFooter } from '../../chats/ConversationFooter';
import { PhotoButton } from '../composer/PhotoButton';
import { RefinePanel } from '../composer/RefinePanel';
import { VoiceButton } from '../composer/VoiceButton';
import { DRAFT_WAITS } from '../talk/useWaitingDrafts';
import { resultCount } from './threadFacts';
import type { ShopTalk } from './useShopTalk';
import type { Thread } from './useThread';

interface ThreadFooterProps {
  thread: Thread;
  shop: ShopTalk;
}

/** What the customer should know, and the ways to ask for something. */
export function ThreadFooter({ thread: { newestFirst }, shop }: ThreadFooterProps) {
  const { talk, view, busy, actions, missionId, hasWaitingDraft } = shop;
  const { draft, failed, problem, notice, query, followUps, asksForLock } = view;
  // Typed words are sent with `isTyped`, which clears the draft. Spoken words go without it, so a
  // half-written draft survives a voice message.
  const { sendText, sendAction } = actions;
  // The draft is part of the view, so typing renders this again, and the memo saves searching the
  // messages each time. Zero is a count like any other: the refine panel still shows after a
  // search that found nothing, and stays away only when there was no search or no query.
  const found = useMemo(() => resultCount(newestFirst), [newestFirst]);
  // Shared by the voice and photo buttons. Clearing the notice keeps an earlier success from
  // standing beside the new problem.
  const tellWhy = (reason: string) => talk.tell({ notice: undefined, problem: reason });
  return (
    <ConversationFooter
      composer={
        <ChatComposer
          label="Message Marevo AI"
          placeholder="Tell me what you need"
          value={draft}
          onChangeText={talk.setDraft}
          onSend={() => sendText(draft, { isTyped: true })}
          busy={busy}
          leading={
            <Row gap={1}>
              <VoiceButton busy={busy} onText={(text) => sendText(text)} onError={tellWhy} />
              <PhotoButton
                busy={busy}
                missionId={missionId}
                onResult={actions.showPhotoResults}
                hasAnswer={actions.hasPhotoAnswer}
                onError={tellWhy}
              />
            </Row>
          }
        />
      }
    >
      {failed && (
        <InlineAlert tone="alert" action={{ label: 'Try again', onPress: actions.retry }}>
          {serverMessage(failed.error, 'That did not go through. Try again.')}
        </InlineAlert>
      )}
      {problem && <InlineAlert tone="alert">{problem}</InlineAlert>}
      {hasWaitingDraft && <InlineAlert>{DRAFT_WAITS}</InlineAlert>}
      {notice && <InlineAlert tone={asksForLock ? 'warning' : 'success'}>{notice}</InlineAlert>}
      {asksForLock && <SecuritySettings />}
      {followUps.length > 0 && (
        <Stack gap={2}>
          <ThemedText variant="caption" tone="muted">
            What should I find?
          </ThemedText>
          <Row gap={2} wrap>
            {followUps.map(({ label, action }) => (
              <Button
                key={label}
                size="sm"
                variant="secondary"
                disabled={busy}
                onPress={() => sendAction(action, missionId)}
              >
                {label}
              </Button>
            ))}
          </Row>
        </Stack>
      )}
      {query && found !== undefined && (
        <RefinePanel key={query} query={query} previousCount={found} busy={busy} onRefine={actions.refine} />
      )}
    </ConversationFooter>
  );
}
