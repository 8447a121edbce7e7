import { Button, useBackCloses } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import type { ComponentProps } from 'react';

interface ClosingButtonProps extends ComponentProps<typeof Button> {
  /** Something was typed: the phone's way back leads on to the page's own question about it. */
  isUnsaved?: boolean;
}

/** Answers a question of the page with no. The phone's own way back does the same, and leads away only after that. */
export function ClosingButton({ isUnsaved, ...props }: ClosingButtonProps) {
  useBackCloses(useIsFocused() && !props.disabled && !isUnsaved && props.onPress);
  return <Button variant="secondary" {...props} />;
}
