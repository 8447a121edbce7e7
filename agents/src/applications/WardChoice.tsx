import { Button, countOf, Row, Stack, ThemedText } from '@marevo/ui';
import type { Dispatch } from 'react';
import type { MasterForm, MasterFormMove } from './masterForm';
import { WardSearch } from './WardSearch';

interface WardChoiceProps {
  form: MasterForm;
  disabled: boolean;
  change: Dispatch<MasterFormMove>;
}

/** The wards that the business will cover. */
export function WardChoice({ form: { details, wardNames }, disabled, change }: WardChoiceProps) {
  const { cityId, wardIds = [] } = details;
  return (
    <Stack gap={3}>
      <ThemedText tone="muted">Select one or more wards within your city.</ThemedText>
      {cityId && <WardSearch key={cityId} cityId={cityId} onPick={(ward) => change({ type: 'pickWard', ward })} />}
      <ThemedText>{`${countOf(wardIds.length, 'ward')} selected`}</ThemedText>
      {wardIds.length > 0 && (
        <Row gap={2} wrap>
          {wardIds.map((wardId) => (
            <Button
              key={wardId}
              variant="secondary"
              size="sm"
              trailingIcon="close"
              disabled={disabled}
              onPress={() => change({ type: 'removeWard', wardId })}
            >
              {`Remove ${wardNames[wardId] ?? wardId}`}
            </Button>
          ))}
          <Button variant="secondary" size="sm" disabled={disabled} onPress={() => change({ type: 'clearWards' })}>
            Clear selected wards
          </Button>
        </Row>
      )}
    </Stack>
  );
}
