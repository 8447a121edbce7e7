import { Fragment } from 'react';
import { Button } from '../../../controls/buttons/Button';
import { toggled } from '../../fields/toggled';
import { activitiesOf, motorsRolesOf, propertyRolesOf } from '../draftReaders';
import { HEALTH_REGISTRATION_ROOT } from '../healthBusinessTypes';
import { ACTIVITIES, activityLabel, motorsRoleLabels, propertyRoleLabels } from '../sellingActivities';
import { ChoiceButton, choiceName } from './ChoiceButton';
import { ACTIVITY_LOOKS, MOTORS_ROLE_LOOKS, PROPERTY_ROLE_LOOKS } from './choiceLooks';
import { chosenFor, withActivity, withRoot } from './draftEdits';
import { RoleChoice } from './RoleChoice';
import type { StepProps } from './useRegistration';

/** What the business does, and what some activities ask besides. */
export function ActivityChoice({ registration, options }: StepProps) {
  const { draft, edit, problem } = registration;
  const chosen = activitiesOf(draft);
  return ACTIVITIES.map((activity) => {
    const isChosen = chosen.includes(activity);
    const { title, ...look } = ACTIVITY_LOOKS[activity];
    return (
      <Fragment key={activity}>
        <ChoiceButton
          name={activityLabel[activity]}
          title={title}
          look={look}
          isChosen={isChosen}
          onPress={() => edit((now) => withActivity(now, activity))}
          testID={`merchant-activity-${activity}`}
        />
        {isChosen && activity === 'WHOLESALE' && <WholesaleHealth registration={registration} options={options} />}
        {isChosen && activity === 'MOTORS' && (
          <RoleChoice
            title="How do you sell vehicles?"
            labels={motorsRoleLabels}
            looks={MOTORS_ROLE_LOOKS}
            chosen={motorsRolesOf(draft)}
            onToggle={(role) => edit((now) => ({ ...now, motorsRoles: toggled(motorsRolesOf(now), role) }))}
            problem={problem}
            refusal="Select Vehicle Dealer, Vehicle Broker, or both."
            testID="merchant-motors-role"
          />
        )}
        {isChosen && activity === 'PROPERTY' && (
          <RoleChoice
            title="How do you sell property?"
            labels={propertyRoleLabels}
            looks={PROPERTY_ROLE_LOOKS}
            chosen={propertyRolesOf(draft)}
            onToggle={(role) => edit((now) => ({ ...now, propertyRoles: toggled(propertyRolesOf(now), role) }))}
            problem={problem}
            refusal="Select Property Agent, Property Developer, or both."
            testID="merchant-property-role"
          />
        )}
      </Fragment>
    );
  });
}

/** The one category of goods that matters for wholesale, since medicines need a licence. */
function WholesaleHealth({ registration: { draft, edit }, options }: StepProps) {
  const catalogue = options.merchantRegistrationCatalogue;
  if (!catalogue?.roots.some(({ id, b2b }) => id === HEALTH_REGISTRATION_ROOT && b2b)) return null;
  const isChosen = chosenFor(draft, 'WHOLESALE').roots.includes(HEALTH_REGISTRATION_ROOT);
  const name = 'I sell medicines or health supplies (optional)';
  const tapped = { activity: 'WHOLESALE', id: HEALTH_REGISTRATION_ROOT, catalogue } as const;
  return (
    <Button
      block
      size="lg"
      variant={isChosen ? 'primary' : 'secondary'}
      accessibilityLabel={choiceName(name, isChosen)}
      onPress={() => edit((now) => withRoot(now, tapped))}
    >
      {name}
    </Button>
  );
}
