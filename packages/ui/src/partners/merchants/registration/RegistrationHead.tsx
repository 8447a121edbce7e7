import { StyleSheet, View } from 'react-native';
import { ThemedText } from '../../../controls/text/ThemedText';
import { IntoView } from '../../../layout/IntoView';
import { Row } from '../../../layout/Row';
import { Stack } from '../../../layout/Stack';
import { PALETTE } from '../../../theme/palette';
import { useTheme } from '../../../theme/ThemeProvider';
import { stepsFor } from '../registrationSteps';
import { registrationTitle } from './registrationTitle';
import type { Registration } from './useRegistration';

/** How far the registration is. It comes into view with each new step, since the buttons stand at the end of the last. */
export function RegistrationHead({ registration: { draft, step, turns } }: { registration: Registration }) {
  const { border } = useTheme();
  const steps = stepsFor(draft);
  const position = steps.indexOf(step) + 1;
  const head = (
    <Stack gap={2}>
      <ThemedText variant="bodySmall" tone="muted" testID="merchant-registration-progress">
        Step {position} of {steps.length}
      </ThemedText>
      <Row gap={2}>
        {steps.map((one) => (
          <View key={one} style={[styles.part, { backgroundColor: one <= step ? PALETTE.coral : border }]} />
        ))}
      </Row>
      <ThemedText variant="heading">{registrationTitle(draft, step)}</ThemedText>
    </Stack>
  );
  return turns > 0 ? <IntoView key={turns}>{head}</IntoView> : head;
}

const styles = StyleSheet.create({ part: { flex: 1, height: 6, borderRadius: 3 } });
