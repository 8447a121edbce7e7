import { StyleSheet } from 'react-native';
import { Button } from '../../../controls/buttons/Button';
import { Row } from '../../../layout/Row';
import { stepsFor } from '../registrationSteps';
import { variantOf } from './registrationTitle';
import type { Registration } from './useRegistration';

/** The ways out of a step. */
export function RegistrationButtons({ registration }: { registration: Registration }) {
  const { form, application, draft, step, goTo, submit } = registration;
  const { running } = form;
  const isBusy = running !== undefined;
  const steps = stepsFor(draft);
  const next = steps.find((one) => one > step);
  const before = steps.filter((one) => one < step).at(-1);
  const isReturned = application.status === 'MORE_INFORMATION_REQUIRED';
  const isPlain = ['restaurant', 'shop'].includes(variantOf(draft));
  return (
    <Row>
      {before !== undefined && (
        <Button
          size="lg"
          variant="secondary"
          disabled={isBusy}
          onPress={() => void goTo(before)}
          testID="merchant-registration-back"
        >
          Back
        </Button>
      )}
      {next !== undefined ? (
        <Button
          size="lg"
          loading={running === 'navigation'}
          disabled={isBusy}
          onPress={() => void goTo(next)}
          style={styles.main}
          testID="merchant-registration-continue"
        >
          Continue
        </Button>
      ) : (
        <Button
          size="lg"
          loading={running === 'submit'}
          disabled={isBusy}
          onPress={() => void submit()}
          style={styles.main}
          testID="application-submit"
        >
          {isReturned ? 'Submit again' : isPlain ? 'Send to Marevo' : 'Submit application'}
        </Button>
      )}
    </Row>
  );
}

const styles = StyleSheet.create({ main: { flex: 1 } });
