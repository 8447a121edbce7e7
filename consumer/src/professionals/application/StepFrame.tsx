/*
 * Draws the page around a step: the title with number and name, an optional notice, then the
 * content. The key makes a new `IntoView` for each step, which brings its top into view.
 */
import { IntoView, Screen, Stack } from '@marevo/ui';
import type { ReactNode } from 'react';
import { FIRST_SAVED_STEP, LAST_STEP, PROFESSIONAL_APPLICATION_STEPS } from './applicationSteps';

interface StepFrameProps {
  /**
   * Counts from 1, so 4 reads the name at index 3.
   */
  step: number;
  /** Stands above each step. */
  notice?: ReactNode;
  children?: ReactNode;
}

/** The page of the application. Each step begins at its top. */
export const StepFrame = ({ step, notice, children }: StepFrameProps) => (
  <Screen
    title="Become a Professional"
    subtitle={`Step ${step} of ${LAST_STEP}: ${PROFESSIONAL_APPLICATION_STEPS[step - 1]}.${step < FIRST_SAVED_STEP ? '' : ' Your progress is saved; continue any time from More.'}`}
    width="reading"
    testID="become-professional"
  >
    {notice}
    <IntoView key={step}>
      <Stack gap={5}>{children}</Stack>
    </IntoView>
  </Screen>
);
