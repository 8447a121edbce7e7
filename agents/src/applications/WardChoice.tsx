/*
 * Shows the wards chosen for a master application, with a search that adds them and buttons that
 * remove them. The details hold only ward ids; their names stand beside them in the form, and
 * missing ones are read from the server. It stores nothing itself, as each pick or removal goes
 * out as a move through change.
 */
import { Button, countOf, Row, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { Dispatch } from 'react';
import { wardLabel, wardsQuery } from './applicationCalls';
import type { MasterForm, MasterFormMove } from './masterForm';
import { WardSearch } from './WardSearch';

interface WardChoiceProps {
  form: MasterForm;
  disabled: boolean;
  change: Dispatch<MasterFormMove>;
}

/** The wards that the business will cover. */
export function WardChoice({ form: { details, wardNames }, disabled, change }: WardChoiceProps) {
  // A new application has neither, which reads as no city and no wards, so no names are looked up.
  const { cityId = '', wardIds = [] } = details;
  // Wards of an earlier draft are known by their ids alone.
  const isNameMissing = cityId !== '' && wardIds.some((id) => !wardNames[id]);
  // Asks with an empty search text, and only while some chosen ward has no name in the form.
  const { data: wards } = useQuery({ ...wardsQuery(cityId, ''), enabled: isNameMissing });
  // Takes the name from the form, else from the wards just read, else the position: an unknown
  // second ward reads 'ward 2' until its name arrives.
  const nameOf = (wardId: string, index: number) => {
    const ward = wards?.find(({ ward_id }) => ward_id === wardId);
    return wardNames[wardId] ?? (ward ? wardLabel(ward) : `ward ${index + 1}`);
  };
  // The city is the search's key, so another city starts a fresh search and text typed for the
  // last one is gone.
  return (
    <Stack gap={3}>
      <ThemedText tone="muted">Select one or more wards within your city.</ThemedText>
      {cityId && <WardSearch key={cityId} cityId={cityId} onPick={(ward) => change({ type: 'pickWard', ward })} />}
      <ThemedText>{`${countOf(wardIds.length, 'ward')} selected`}</ThemedText>
      {wardIds.length > 0 && (
        <Row gap={2} wrap>
          {wardIds.map((wardId, index) => (
            <Button
              key={wardId}
              variant="secondary"
              size="sm"
              trailingIcon="close"
              disabled={disabled}
              onPress={() => change({ type: 'removeWard', wardId })}
            >
              {`Remove ${nameOf(wardId, index)}`}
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
