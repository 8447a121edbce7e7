import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';

/** Whether the user goes back, and not to a tab or a link. */
export const leadsBack = ({ type }: NavigationAction): boolean => type === 'GO_BACK' || type === 'POP';

/**
 * For a page that shows another one in its own place: "Back", on the screen and on the phone, first leads back inside
 * it. A screen with `AskBeforeLeaving` hands its way back to that instead: side by side, one would skip the question of
 * the other.
 */
export function useBackInPage(goBack: (() => void) | false): void {
  const navigation = useNavigation();
  usePreventRemove(goBack !== false, ({ data: { action } }) => {
    // A page above this one may go back over both.
    if (goBack && leadsBack(action) && navigation.isFocused()) goBack();
    else navigation.dispatch(action);
  });
}
