import { View } from 'react-native';
import { AnswerAlert } from '../../../layout/AnswerAlert';
import { IntoView } from '../../../layout/IntoView';
import type { StepProblem } from './useRegistration';

interface StepProblemAlertProps {
  problem: StepProblem | undefined;
  /** Whether the problem belongs to this place of the step. */
  isHere?: (text: string) => boolean;
}

/** What the step lacks, where it is to be mended. */
export const StepProblemAlert = ({ problem, isHere = () => true }: StepProblemAlertProps) =>
  problem && isHere(problem.text) ? (
    <AnswerAlert key={problem.at} tone="alert">
      {problem.text}
    </AnswerAlert>
  ) : null;

/** Stands just before a field that shows the problem itself, and brings it into view. */
export const StepProblemField = ({ problem, isHere = () => true }: StepProblemAlertProps) =>
  problem && isHere(problem.text) ? (
    <IntoView key={problem.at}>
      <View />
    </IntoView>
  ) : null;
