import { Button, IntoView, Row, Stack, TapShield, ThemedText } from '@marevo/ui';
import type { Dispatch } from 'react';
import { isWayInDoubt, type PlaceForm, type PlaceFormAction, wayOf } from './placeForm';

interface WayQuestionProps {
  form: PlaceForm;
  change: Dispatch<PlaceFormAction>;
  disabled?: boolean;
}

/** Asked once a place has moved away from the spot for which the way there was typed. */
export function WayQuestion({ form, change, disabled }: WayQuestionProps) {
  const isOpen = isWayInDoubt(form);
  const answer = (fits: boolean) => () => change({ type: 'wayAnswered', fits });
  const question = (
    <Stack gap={3}>
      <ThemedText accessibilityLiveRegion="polite">{`“${wayOf(form).trim()}”: does this still lead there?`}</ThemedText>
      <Row gap={2} evenButtons>
        <Button variant="secondary" icon="check" disabled={disabled} onPress={answer(true)}>
          Yes
        </Button>
        <Button variant="secondary" disabled={disabled} onPress={answer(false)}>
          No, remove it
        </Button>
      </Row>
    </Stack>
  );
  // After a choice on the map, the picker comes back into view by itself, with this question below it.
  const isFoundLate = form.captureMethod === 'GPS';
  return (
    <>
      {isOpen && (isFoundLate ? <IntoView comesLate>{question}</IntoView> : question)}
      {/* Once the question is answered, what stood below it moves up, under the finger. */}
      <TapShield key={String(isOpen)} />
    </>
  );
}
