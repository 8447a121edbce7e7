import { StyleSheet } from 'react-native';
import type { RegistrationCatalogue, RegistrationRoot } from '../../../account/onboarding/applicationFormOptions';
import { Button } from '../../../controls/buttons/Button';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Row } from '../../../layout/Row';
import { Stack } from '../../../layout/Stack';
import { BusinessCategoryGrid } from '../BusinessCategoryGrid';
import { HEALTH_REGISTRATION_ROOT } from '../healthBusinessTypes';
import { rootsFor } from '../registrationSteps';
import { activityLabel, type SellingActivity } from '../sellingActivities';
import { CategoryDetails } from './CategoryDetails';
import { chosenFor, withChosen, withRoot } from './draftEdits';
import type { Registration } from './useRegistration';

interface ActivityCategoriesProps {
  registration: Registration;
  catalogue: RegistrationCatalogue;
  activity: SellingActivity;
  /** The words to search for, in small letters. */
  search: string;
}

/** The categories of one activity, to choose from. */
export function ActivityCategories({ registration, catalogue, activity, search }: ActivityCategoriesProps) {
  const { draft, edit } = registration;
  const { roots: chosen, details } = chosenFor(draft, activity);
  const isRetail = activity === 'RETAIL';
  const title = isRetail ? 'Sell to customers' : activityLabel[activity];
  const roots = healthFirst(rootsFor(catalogue, activity));
  const isFound = (name: string) => name.toLowerCase().includes(search);
  const listed = roots.filter(
    ({ id, name }) =>
      isFound(name) || chosen.includes(id) || catalogue.details.some((one) => one.rootId === id && isFound(one.name)),
  );
  return (
    <Stack>
      <Row justify="space-between">
        <ThemedText variant="subheading" style={styles.title}>
          {title}
        </ThemedText>
        {chosen.length + details.length > 0 && (
          <Button
            size="sm"
            variant="secondary"
            about={title}
            onPress={() => edit((now) => withChosen(now, activity, { roots: [], details: [] }))}
          >
            Clear selection
          </Button>
        )}
      </Row>
      {listed.length > 0 ? (
        <BusinessCategoryGrid
          categories={listed}
          selected={chosen}
          onToggle={(id) => edit((now) => withRoot(now, { activity, id, catalogue }))}
          testID={`merchant-categories-${activity}`}
        />
      ) : (
        <ThemedText tone="muted">No matching categories.</ThemedText>
      )}
      {isRetail && details.length > 0 && (
        <>
          <ThemedText tone="muted">You have saved extra product choices. You do not need them to register.</ThemedText>
          <Button
            size="sm"
            variant="secondary"
            onPress={() => edit((now) => withChosen(now, activity, { details: [] }))}
            testID={`merchant-clear-extra-${activity}`}
          >
            Remove extra choices
          </Button>
        </>
      )}
      {isRetail ? (
        <ThemedText tone="muted">Choose what you sell here. Add your individual products later.</ThemedText>
      ) : (
        roots
          .filter(({ id }) => chosen.includes(id))
          .map((root) => (
            <CategoryDetails
              key={root.id}
              registration={registration}
              catalogue={catalogue}
              activity={activity}
              root={root}
            />
          ))
      )}
    </Stack>
  );
}

function healthFirst(roots: RegistrationRoot[]): RegistrationRoot[] {
  const isHealth = ({ id }: RegistrationRoot) => id === HEALTH_REGISTRATION_ROOT;
  return [
    ...roots.filter(isHealth).map((root) => ({ ...root, name: 'Health (medicines and supplies)' })),
    ...roots.filter((root) => !isHealth(root)),
  ];
}

const styles = StyleSheet.create({ title: { flex: 1 } });
