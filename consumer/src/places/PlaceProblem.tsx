import { AnswerAlert } from '@marevo/ui';
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback } from 'react';
import { usePlaceWork } from './PlaceWork';

/** Why the last change on "My places" has failed, told once on the page where its user is by then. */
export function PlaceProblem({ title }: { title?: string }) {
  const { work, problem } = usePlaceWork();
  const isInFront = useIsFocused();
  useFocusEffect(useCallback(() => work.problemRead, [work]));
  if (!problem || !isInFront) return null;
  return (
    <AnswerAlert tone="alert" title={title}>
      {problem}
    </AnswerAlert>
  );
}
