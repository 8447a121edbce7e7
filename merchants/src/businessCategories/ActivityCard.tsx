/*
 * Shows one activity with its roles and state, and lets the business ask for roles in a form
 * inside the card. `activityState` works out from `card.view` whether it may ask and which roles
 * start out chosen. `RoleForm` edits the same kept form that the card opens and clears, and sends
 * it through `card.change`.
 */
import { Button, Card, IntoView, Stack, ThemedText } from '@marevo/ui';
import { useKeptForm } from '@marevo/ui/writes';
import { accountKey } from '../api/clientSession';
import { ACTIVITIES, type ActivityName, activityState } from './activities';
import { askForRoles } from './categoryChanges';
import type { CategoryCard } from './useBusinessCategories';

interface ActivityCardProps {
  card: CategoryCard;
  activity: ActivityName;
}

/** Selling vehicles or property, which a business does in one or two roles. */
export function ActivityCard({ card, activity }: ActivityCardProps) {
  const { title, ask } = ACTIVITIES[activity];
  const { chosen, mayAsk, roles, state } = activityState(card.view, activity);
  // The account, or the session's revision if there is none, and the activity are both part of the
  // key, so each keeps its own ticks.
  const form = useKeptForm<{ chosen: string[] }>([accountKey('roles'), activity], { chosen });
  // A kept form can still be open when the business may no longer ask; it is then not shown.
  const isOpen = mayAsk && form.isOpen;
  return (
    <Card testID={`bc-${activity}-activity`}>
      <Stack gap={3}>
        <ThemedText variant="heading">{title}</ThemedText>
        {roles && <ThemedText>{roles}</ThemedText>}
        {state && <ThemedText tone="muted">{state}</ThemedText>}
        {mayAsk && (
          <Button variant="secondary" expanded={isOpen} onPress={isOpen ? form.clear : form.open}>
            {isOpen ? 'Cancel' : ask}
          </Button>
        )}
        {isOpen && (
          <IntoView>
            <RoleForm card={card} activity={activity} form={form} />
          </IntoView>
        )}
      </Stack>
    </Card>
  );
}

interface RoleFormProps extends ActivityCardProps {
  form: ReturnType<typeof useKeptForm<{ chosen: string[] }>>;
}

/**
 * The button is off while a change is running or no role is ticked, so an empty choice is not sent
 * from here.
 */
function RoleForm({ card: { view, change, running, busy }, activity, form }: RoleFormProps) {
  const { question, roles } = ACTIVITIES[activity];
  const { chosen } = form.values;
  // Makes a new list in the order of tapping: with A ticked, tapping B gives A and B, and tapping
  // A again leaves B.
  const toggle = (role: string) =>
    form.change({ chosen: chosen.includes(role) ? chosen.filter((one) => one !== role) : [...chosen, role] });
  return (
    <Stack gap={3}>
      <ThemedText>{question}</ThemedText>
      {roles.map(({ role, name, means }) => {
        const isChosen = chosen.includes(role);
        return (
          <Button
            key={role}
            block
            variant={isChosen ? 'primary' : 'secondary'}
            icon={isChosen ? 'square-check' : 'square'}
            selected={isChosen}
            onPress={() => toggle(role)}
          >
            {`${name} — ${means}`}
          </Button>
        );
      })}
      <Button
        block
        loading={running === activity}
        disabled={busy || chosen.length === 0}
        onPress={() => void change(askForRoles(view, { activity, roles: chosen, form }))}
      >
        Send to Marevo
      </Button>
    </Stack>
  );
}
