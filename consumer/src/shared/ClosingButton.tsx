import { Button, useBackCloses } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import type { ComponentProps } from 'react';

/** Answers a question of the page with no. The phone's own way back does the same, and leads away only after that. */
export function ClosingButton(props: ComponentProps<typeof Button>) {
  useBackCloses(useIsFocused() && !props.disabled && props.onPress);
  return <Button variant="secondary" {...props} />;
}
