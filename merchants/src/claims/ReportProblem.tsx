import { AnswerAlert, Button, errorMessage, TextInput, ThemedText } from '@marevo/ui';
import { arrivedAnyway, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { createClaim, listClaims } from '../api/calls/claims';
import { useMyPermissions } from '../session/capabilities';
import { useSessionCheck } from '../session/useSessionCheck';
import { claimOpen } from './claimState';
import type { PoProblemsCardProps } from './PoProblemsCard';

const PROBLEMS = ['Goods have not arrived', 'Problem with delivery', 'Another order problem'];

/** For what counting the goods does not tell. What was typed stays until the report has arrived. */
export function ReportProblem({ order, disabled }: Pick<PoProblemsCardProps, 'order' | 'disabled'>) {
  const mayReport = useMyPermissions()?.includes('purchasing.receive') ?? false;
  const queries = useQueryClient();
  const requireSession = useSessionCheck();
  const { busy, run } = useOneAction();
  const [problem, setProblem] = useState<string>();
  const [information, setInformation] = useState('');
  const [isSent, setIsSent] = useState(false);
  const [failure, setFailure] = useState<string>();
  const { purchase_order_id: id, status } = order;
  if (!mayReport || !order.order?.paid || status !== 'ACCEPTED') return null;

  const send = () =>
    run('send', async () => {
      const reason = [problem, information.trim()].filter(Boolean).join(': ');
      setFailure(undefined);
      try {
        requireSession('Check this order again.');
        await createClaim(id, { kind: 'DELIVERY_DISPUTE', reason }).catch((error) =>
          arrivedAnyway(error, async () => {
            const { claims } = await listClaims(id);
            return claims.some((claim) => claimOpen(claim) && claim.reason === reason);
          }),
        );
        setProblem(undefined);
        setInformation('');
        setIsSent(true);
      } catch (error) {
        setFailure(errorMessage(error, 'Something went wrong'));
      }
      await queries.invalidateQueries({ queryKey: ['claims'] });
    });
  return (
    <>
      {problem ? (
        <>
          <ThemedText variant="subheading">{problem}</ThemedText>
          <TextInput
            label="More information (optional)"
            multiline
            maxLength={500}
            value={information}
            onChangeText={setInformation}
          />
          <ThemedText variant="bodySmall" tone="muted">
            Marevo or the shop will review this report. No money is refunded automatically.
          </ThemedText>
          <Button block disabled={disabled} loading={busy} onPress={() => void send()}>
            Send report
          </Button>
          <Button block variant="secondary" disabled={busy} onPress={() => setProblem(undefined)}>
            Go back
          </Button>
        </>
      ) : (
        PROBLEMS.map((text) => (
          <Button
            key={text}
            block
            variant="secondary"
            disabled={disabled}
            onPress={() => {
              setProblem(text);
              setIsSent(false);
              setFailure(undefined);
            }}
          >
            {text}
          </Button>
        ))
      )}
      {isSent && <AnswerAlert tone="success">Report sent. Check your problems below.</AnswerAlert>}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
    </>
  );
}
