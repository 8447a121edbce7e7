/*
 * Lists the customer's reminders and cancels them one at a time. The query is given to
 * `useCustomerWrites`, which runs the cancelling, and `QueryState` draws the list from the same
 * query. The id of a reminder is the name of its write, so `running` picks the card that shows
 * progress while `busy` disables the buttons of all cards.
 */
import { AnswerAlert, Card, EmptyState, QueryState, Section, Stack, TapShield } from '@marevo/ui';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { cancelReminder, listReminders } from '../../../api/calls/reminders';
import { useWhileShown } from '../../../navigation/useWhileShown';
import { useCustomerWrites } from '../../../shared/useCustomerWrites';
import { ReminderCard } from './ReminderCard';

const remindersQuery = queryOptions({ queryKey: ['reminders'], queryFn: listReminders, retry: false });

/** What the assistant will remind the customer of. */
export function RemindersSection() {
  // Tied to the screen being shown, so that reminders made in the assistant appear when the
  // customer comes back.
  const query = useQuery({ ...remindersQuery, enabled: useWhileShown() });
  const { running, busy, failureOf, write } = useCustomerWrites({ record: 'reminders', query });
  const problem = failureOf();
  const cancel = (id: string) =>
    void write({
      name: id,
      sends: 'CANCEL',
      send: () => cancelReminder(id),
      // Holds if the reminder is CANCELLED and also if it is no longer in the list, since the
      // others pass by their id. If r1 is still ACTIVE, the check for r1 fails.
      isDone: ({ reminders }) => reminders.every((one) => one.reminder_id !== id || one.status === 'CANCELLED'),
    });
  return (
    <Section title="Reminders" testID="reminders-section">
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      <QueryState query={query} compact>
        {(answer) => {
          // Other states stay visible, TRIGGERED among them. If all are cancelled, the list counts
          // as empty.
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
              <TapShield key={reminders.length} />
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
