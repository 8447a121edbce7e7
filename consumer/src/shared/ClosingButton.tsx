import { Button, useBackCloses } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import type { ComponentProps } from 'react';

interface ClosingButtonProps extends ComponentProps<typeof Button> {
  /** Something was typed: the phone's way back then leads to the page's own question about that. */
  isUnsaved?: boolean;
}

/** Says no to a question of the page. The phone's way back first does the same, and only then leaves the page. */
export function ClosingButton({ isUnsaved, ...props }: ClosingButtonProps) {
  useBackCloses(useIsFocused() && !props.disabled && !isUnsaved && props.onPress);
  return <Button variant="secondary" {...props} />;
}
