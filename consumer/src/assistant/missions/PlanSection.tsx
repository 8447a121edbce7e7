/*
 * Shows the items of a mission's plan and lets the customer check them against the budget. The
 * plan comes from `useMissionPlan` and is handed to `useBudgetCheck`, whose result is drawn as an
 * assistant block that can't act.
 */
import { AnswerAlert, Button, Card, failureOf, IntoView, LoadError, Stack, ThemedText } from '@marevo/ui';
import { BlockRenderer } from '../blocks/BlockRenderer';
import { PlanLines } from '../blocks/plans/PlanLines';
import { useMissionPlan } from './missionQueries';
import { RECORD_ONLY } from './recordOnly';
import { useBudgetCheck } from './useBudgetCheck';

/** What a mission needs and would cost, with a check against its budget. */
export function PlanSection({ missionId }: { missionId: string }) {
  const query = useMissionPlan(missionId);
  const { data: plan, isError } = query;
  const { result, problem, isChecking, check } = useBudgetCheck(missionId, plan);
  // An error replaces the section only if no plan is held. After a failed later read, the earlier
  // plan stays.
  if (!plan && isError) {
    return <LoadError compact {...failureOf(query)} title="Couldn't load the plan" />;
  }
  // Covers a plan still loading as well as one without items: both show nothing.
  if (!plan?.items?.length) return null;
  // `!= null` rules out null and undefined, but a budget of 0 still counts as one.
  const hasBudget = plan.budget_max != null;
  return (
    <Card testID="plan-section">
      <Stack gap={3}>
        <ThemedText variant="heading">Plan items</ThemedText>
        <PlanLines plan={{ ...plan }} />
        <Button variant="secondary" loading={isChecking} disabled={!hasBudget} onPress={check}>
          {isChecking ? 'Checking…' : 'Check my budget'}
        </Button>
        {!hasBudget && (
          <ThemedText variant="bodySmall" tone="muted">
            Ask Marevo AI to set a budget for this plan first.
          </ThemedText>
        )}
        {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
        {result && (
          <IntoView>
            <BlockRenderer block={result} ctx={RECORD_ONLY} />
          </IntoView>
        )}
      </Stack>
    </Card>
  );
}
