import { AnswerAlert } from '@marevo/ui';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { usePlaceWork } from './PlaceWork';

/** Something was done on "My places" just before, and has failed since. */
export function PlaceProblem() {
  const { work, problem } = usePlaceWork();
  useFocusEffect(useCallback(() => work.problemRead, [work]));
  if (!problem) return null;
  return (
    <AnswerAlert tone="alert" title="My places">
      {problem}
    </AnswerAlert>
  );
}
