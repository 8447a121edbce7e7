import { AnswerAlert, Card, EmptyState, QueryState, Section, Stack } from '@marevo/ui';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { cancelReminder, listReminders } from '../../../api/calls/reminders';
import { failureText } from '../../../api/serverMessage';
import { useWriteThenRead } from '../../../shared/useWriteThenRead';
import { ReminderCard } from './ReminderCard';

const remindersQuery = queryOptions({ queryKey: ['reminders'], queryFn: listReminders, retry: false });

/** What the assistant will remind the customer of. */
export function RemindersSection() {
  const query = useQuery(remindersQuery);
  const { running, busy, problem, write } = useWriteThenRead(query.refetch, failureText);
  const cancel = (id: string) =>
    write({
      name: id,
      send: () => cancelReminder(id),
      isDone: ({ reminders }) => reminders.every((one) => one.reminder_id !== id || one.status === 'CANCELLED'),
    });
  return (
    <Section title="Reminders" testID="reminders-section">
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      <QueryState query={query} compact>
        {(answer) => {
          const reminders = answer.reminders.filter(({ status }) => status !== 'CANCELLED');
          if (reminders.length === 0) return <NoReminders />;
          return (
            <Stack gap={2}>
              {reminders.map((reminder) => (
                <ReminderCard
                  key={reminder.reminder_id}
                  reminder={reminder}
                  isCancelling={running === reminder.reminder_id}
                  busy={busy}
                  onCancel={() => cancel(reminder.reminder_id)}
                />
              ))}
            </Stack>
          );
        }}
      </QueryState>
    </Section>
  );
}

const NoReminders = () => (
  <Card>
    <EmptyState
      compact
      icon="bell"
      title="No reminders."
      description="Ask Marevo AI to remind you about a date, a price or an item coming back."
    />
  </Card>
);
