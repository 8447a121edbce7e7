import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Card } from '../../../controls/cards/Card';
import { InlineAlert } from '../../../controls/cards/InlineAlert';
import { Stack } from '../../../layout/Stack';
import { OptionsGate } from '../../fields/OptionsGate';
import { SaveOutcome } from '../../fields/SaveOutcome';
import { UnaddedContext } from '../../fields/unadded';
import { BusinessStep } from './BusinessStep';
import { CategoriesStep } from './CategoriesStep';
import { LocationStep } from './LocationStep';
import { PapersStep } from './PapersStep';
import { PayoutStep } from './PayoutStep';
import { RegistrationButtons } from './RegistrationButtons';
import { RegistrationHead } from './RegistrationHead';
import { UnsavedDraft } from './UnsavedDraft';
import { type MerchantRegistrationProps, type StepProps, useRegistration } from './useRegistration';

const STEPS: Record<number, (props: StepProps) => ReactNode> = {
  1: BusinessStep,
  2: CategoriesStep,
  3: LocationStep,
  4: PayoutStep,
  5: PapersStep,
};

/** Registers a business, step by step. What is filled in saves itself. */
export function MerchantRegistration(props: MerchantRegistrationProps) {
  const registration = useRegistration(props);
  const { form, application, choices, step, turns } = registration;
  const { status, reviewNote } = application;
  const Step = STEPS[step] ?? BusinessStep;
  const isActing = form.running !== undefined && form.running !== 'field';
  return (
    <Card testID="merchant-registration">
      <Stack>
        <RegistrationHead registration={registration} />
        {status === 'MORE_INFORMATION_REQUIRED' && reviewNote && <InlineAlert tone="alert">{reviewNote}</InlineAlert>}
        <OptionsGate {...choices}>
          {(options) => (
            <>
              <View key={turns} pointerEvents={isActing ? 'none' : 'auto'}>
                <Stack>
                  <UnaddedContext value={form.setUnadded}>
                    <Step registration={registration} options={options} />
                  </UnaddedContext>
                </Stack>
              </View>
              <SaveOutcome error={form.error} isSaved={form.isSaved} />
              <UnsavedDraft registration={registration} />
              <RegistrationButtons registration={registration} />
            </>
          )}
        </OptionsGate>
      </Stack>
    </Card>
  );
}
