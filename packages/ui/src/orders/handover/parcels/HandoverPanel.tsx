import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { Button } from '../../../controls/buttons/Button';
import { InlineAlert } from '../../../controls/cards/InlineAlert';
import { ThemedText } from '../../../controls/text/ThemedText';
import { AnswerAlert } from '../../../layout/AnswerAlert';
import { Stack } from '../../../layout/Stack';
import { errorMessage } from '../../../network/errorMessage';
import { isOutcomeUnclear } from '../../../writes/answers/isOutcomeUnclear';
import type { Handover, HandoverApi } from './handover';
import { IncomingCard } from './IncomingCard';
import { OutgoingCard } from './OutgoingCard';
import { StartCard } from './StartCard';
import { type HandoverMode, useHandovers } from './useHandovers';

interface HandoverPanelProps extends HandoverMode {
  api: HandoverApi;
  /** The query keys of all that the panel reads begin with it. */
  queryKey: readonly unknown[];
}

interface Notice {
  tone: 'info' | 'alert';
  text: string;
  /** The notice is shown only while this handover waits. */
  handoverId?: string;
}

const isWaiting = ({ status }: Handover) => status === 'AWAITING_ACCEPTANCE';

/** Moves parcels between delivery agents and pickup points. Nothing has moved until the server says so. */
export function HandoverPanel({ api, queryKey, guided = false, counterMode }: HandoverPanelProps) {
  const queries = useQueryClient();
  const [notice, setNotice] = useState<Notice>();
  const [isPastShown, setPastShown] = useState(false);
  const { online, canAct, canStart, hasFailed, incoming, outgoing, candidates } = useHandovers(api, queryKey, {
    guided,
    counterMode,
  });
  const sends = counterMode !== 'receive';
  const receives = counterMode !== 'send';
  const toAccept = incoming.filter(isWaiting);
  const past = [
    ...(sends ? outgoing.filter((one) => !guided || !isWaiting(one)) : []),
    ...(receives ? incoming.filter((one) => !isWaiting(one)) : []),
  ];

  const readAgain = () => void queries.invalidateQueries({ queryKey });
  const report = (news: Notice) => {
    setNotice(news);
    readAgain();
  };
  const card = {
    api,
    guided,
    online: canAct,
    onError: (error: unknown) => report({ tone: 'alert', text: failureText(error, guided) }),
  };
  const onDone = (text: string) => report({ tone: 'info', text });
  const sent = (h: Handover) => (
    <OutgoingCard key={h.handover_id} h={h} counter={!!counterMode} {...card} onDone={onDone} />
  );
  const isOver = notice?.handoverId && !toAccept.some(({ handover_id }) => handover_id === notice.handoverId);

  return (
    <Stack gap={4} testID="handover-panel" evenButtons>
      <ThemedText variant="heading">Parcel handover</ThemedText>
      {!online && (
        <InlineAlert tone="alert">
          Offline: handovers are not recorded until you are back online. Do not treat any parcel as handed over yet.
        </InlineAlert>
      )}
      {notice && !isOver && <AnswerAlert tone={notice.tone}>{notice.text}</AnswerAlert>}
      {hasFailed && <InlineAlert tone="alert">Could not load handovers.</InlineAlert>}

      {receives && (
        <ThemedText variant="subheading" accessibilityRole="header">
          {`${guided ? 'Collect parcels' : 'To accept'} (${toAccept.length})`}
        </ThemedText>
      )}
      {receives &&
        (canAct || !counterMode) &&
        toAccept.map((h) => (
          <IncomingCard
            key={h.handover_id}
            h={h}
            counter={counterMode === 'receive'}
            {...card}
            onDone={(text, whileWaiting) =>
              report({ tone: 'info', text, handoverId: whileWaiting ? h.handover_id : undefined })
            }
          />
        ))}

      {guided && sends && outgoing.filter(isWaiting).map(sent)}
      {sends && (
        <ThemedText variant="subheading" accessibilityRole="header">
          Hand over
        </ThemedText>
      )}
      {sends && candidates?.length === 0 && <ThemedText tone="muted">No parcels ready to hand over.</ThemedText>}
      {sends &&
        candidates?.map((candidate) => (
          <StartCard
            key={`${candidate.receiver_type} ${candidate.receiver_id}`}
            candidate={candidate}
            {...card}
            onDone={onDone}
            online={canStart}
          />
        ))}

      {guided ? (
        <>
          <Button variant="secondary" icon="refresh" disabled={!online} onPress={readAgain}>
            Check handovers
          </Button>
          <Button variant="secondary" expanded={isPastShown} onPress={() => setPastShown(!isPastShown)}>
            {isPastShown ? 'Hide past handovers' : 'Past handovers'}
          </Button>
        </>
      ) : (
        <ThemedText variant="subheading" accessibilityRole="header">
          {sends ? 'Recent handovers' : 'Recent receipts'}
        </ThemedText>
      )}
      {(!guided || isPastShown) && past.map(sent)}
    </Stack>
  );
}

/**
 * Whether the server may have done what failed here. If, for example, the photo could not be taken, nothing was sent.
 */
const mayHaveArrived = (error: unknown): boolean =>
  error instanceof Error &&
  (('status' in error && isOutcomeUnclear(error)) ||
    ('mayHaveReachedServer' in error && error.mayHaveReachedServer === true));

function failureText(error: unknown, guided: boolean): string {
  const start = guided || mayHaveArrived(error) ? 'Check the handover before trying again' : 'Not recorded';
  return `${start}: ${errorMessage(error, 'Something went wrong')}`;
}
