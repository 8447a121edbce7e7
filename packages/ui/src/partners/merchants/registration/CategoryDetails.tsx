import { StyleSheet, View } from 'react-native';
import { accountKitConfig } from '../../../account/accountKitConfig';
import type {
  RegistrationCatalogue,
  RegistrationDetail,
  RegistrationRoot,
} from '../../../account/onboarding/applicationFormOptions';
import { CategoryPicture } from '../../../catalogue/CategoryPicture';
import { Button } from '../../../controls/buttons/Button';
import { Icon } from '../../../controls/icons/Icon';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Row } from '../../../layout/Row';
import { Stack } from '../../../layout/Stack';
import { useTheme } from '../../../theme/ThemeProvider';
import type { SellingActivity } from '../sellingActivities';
import { choiceName } from './ChoiceButton';
import { chosenFor, withDetail } from './draftEdits';
import type { Registration } from './useRegistration';

interface CategoryDetailsProps {
  registration: Registration;
  catalogue: RegistrationCatalogue;
  activity: SellingActivity;
  root: RegistrationRoot;
}

/** The finer categories of a chosen category. Choosing one shows those below it. */
export function CategoryDetails({ registration, catalogue, activity, root }: CategoryDetailsProps) {
  const { draft, edit } = registration;
  const { text, onPrimaryAction } = useTheme();
  const chosen = chosenFor(draft, activity).details;
  const isOffered = ({ rootId, parentId, b2c, specialistActivities }: RegistrationDetail) =>
    rootId === root.id &&
    (parentId === root.id || chosen.includes(parentId)) &&
    b2c &&
    specialistActivities?.includes(activity);
  const offered = catalogue.details.filter(isOffered);
  if (offered.length === 0) return null;
  return (
    <Stack gap={2}>
      <ThemedText variant="label">{root.name}: specific categories (optional)</ThemedText>
      <Row wrap gap={2}>
        {offered.map((detail) => {
          const isChosen = chosen.includes(detail.id);
          const color = isChosen ? onPrimaryAction : text;
          return (
            <Button
              key={detail.id}
              size="sm"
              variant={isChosen ? 'primary' : 'secondary'}
              accessibilityLabel={choiceName(detail.name, isChosen)}
              onPress={() => edit((now) => withDetail(now, { activity, id: detail.id, catalogue }))}
              style={styles.choice}
              testID={`merchant-detail-${activity}-${detail.id}`}
            >
              <View style={styles.content}>
                <CategoryPicture
                  node={detail}
                  baseUrl={accountKitConfig().imageBaseUrl?.()}
                  fallback={<Icon name="store" size={32} color={color} />}
                  style={styles.picture}
                />
                <ThemedText variant="bodySmall" style={[styles.name, { color }]}>
                  {detail.name}
                </ThemedText>
              </View>
            </Button>
          );
        })}
      </Row>
    </Stack>
  );
}

const styles = StyleSheet.create({
  // Narrow enough for three beside each other on a small phone.
  choice: { alignSelf: 'stretch', paddingHorizontal: 6 },
  content: { alignItems: 'center', gap: 4 },
  picture: { width: 72, height: 72, borderRadius: 8 },
  name: { width: 92, textAlign: 'center' },
});
