import { Button } from '../../../controls/buttons/Button';
import { Card } from '../../../controls/cards/Card';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Stack } from '../../../layout/Stack';
import { toggled } from '../../fields/toggled';
import { HEALTH_BUSINESS_TYPES, healthBusinessTypes } from '../healthBusinessTypes';
import { choiceName } from './ChoiceButton';
import type { Registration } from './useRegistration';

const TYPES = Object.entries(HEALTH_BUSINESS_TYPES) as [keyof typeof HEALTH_BUSINESS_TYPES, string][];

/** Lets a merchant who sells medicines or health goods say what kind of business it is. */
export function HealthBusinessCard({ registration: { draft, edit } }: { registration: Registration }) {
  const chosen = healthBusinessTypes(draft.healthBusinessTypes);
  return (
    <Card testID="merchant-health-business-types">
      <Stack gap={3}>
        <ThemedText variant="subheading">What kind of health business do you have?</ThemedText>
        <ThemedText tone="muted">Choose any that fit, or continue. Marevo reviews your business as usual.</ThemedText>
        {TYPES.map(([type, label]) => (
          <Button
            key={type}
            block
            size="lg"
            variant={chosen.includes(type) ? 'primary' : 'secondary'}
            accessibilityLabel={choiceName(label, chosen.includes(type))}
            onPress={() =>
              edit((now) => ({
                ...now,
                healthBusinessTypes: toggled(healthBusinessTypes(now.healthBusinessTypes), type),
              }))
            }
            testID={`merchant-health-type-${type}`}
          >
            {label}
          </Button>
        ))}
        <ThemedText tone="muted">Existing product and licence checks still apply.</ThemedText>
      </Stack>
    </Card>
  );
}
