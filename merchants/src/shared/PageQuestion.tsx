import { Question, useBackCloses } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import type { ComponentProps } from 'react';

/** A question about all of the page: the phone's own way back answers no, and leads away only after that. */
export function PageQuestion(props: ComponentProps<typeof Question>) {
  useBackCloses(useIsFocused() && !props.busy && props.onNo);
  return <Question {...props} />;
}
