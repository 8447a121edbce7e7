/*
 * Shows the customer's places as a list and swaps it for a form while one is added or changed.
 * What is typed, what runs and what went wrong come from useSavedPlaces, which both views share;
 * the screen itself only keeps whether it is editing. Adding and changing both go through edit,
 * which opens the form in that shared work and then turns editing on. Both views ignore the way
 * back as long as something is busy.
 */
import { AnswerAlert, Button, Screen, usePhoneBack, useStartAtTop } from '@marevo/ui';
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import type { SavedLocation } from '../api/calls/savedLocations';
import type { ConsumerScreenProps } from '../navigation/ConsumerScreen';
import { backOr } from '../navigation/params/shellBack';
import { useIsInFront } from '../navigation/useIsInFront';
import { PlaceFormView } from './PlaceFormView';
import { PlaceProblem } from './PlaceProblem';
import type { PlaceForm } from './placeForm';
import { SavedPlaceList } from './SavedPlaceList';
import { type SavedPlaces, useSavedPlaces } from './useSavedPlaces';
import { freeName } from './usualNames';

/** The places to which the customer's orders can go. */
export function SavedLocations({ navigation }: ConsumerScreenProps<'SavedLocations'>) {
  const actions = useSavedPlaces();
  const { work, places, form, reason, problem, running, busy } = actions;
  const [isEditing, setIsEditing] = useState(false);
  // Hands work.leave to React as the cleanup, so it runs when the screen unmounts, not when it
  // opens.
  useEffect(() => work.leave, [work]);
  // The problem of a form counts as read, too: this page keeps the form's own reason.
  useFocusEffect(useCallback(() => work.problemRead, [work]));
  const isInFront = useIsFocused();

  // Nothing sets isEditing back to false, so the list returns only once the form is gone.
  if (isEditing && form) return <EditPlace form={form} actions={actions} />;
  const edit = (place?: SavedLocation) => {
    work.open(place, freeName(places));
    setIsEditing(true);
  };
  const leave = () => {
    if (!busy) backOr(navigation, () => navigation.navigate('More'));
  };
  // Past the return above, a form is one that edit hasn't opened since this screen mounted. It is
  // offered again only with a reason to show, and not while its save still runs.
  const unsaved = isInFront && reason && running !== 'save' ? form : undefined;
  return (
    <Screen width="form" title="My places" back={{ label: 'Back', onPress: leave }}>
      {unsaved && (
        <AnswerAlert
          tone="alert"
          title={`${unsaved.label.trim()} may not be saved yet`}
          action={{ label: `Go on with ${unsaved.label.trim()}`, onPress: () => edit(unsaved.place) }}
        >
          {reason}
        </AnswerAlert>
      )}
      {!(unsaved && problem === reason) && <PlaceProblem />}
      <SavedPlaceList actions={actions} onChange={edit} />
      <Button block size="lg" icon="plus" loading={running === 'save'} disabled={busy} onPress={() => edit()}>
        Add a place
      </Button>
    </Screen>
  );
}

interface EditPlaceProps {
  form: PlaceForm;
  actions: SavedPlaces;
}

function EditPlace({ form, actions: { work, reason, running, busy, save } }: EditPlaceProps) {
  useStartAtTop();
  const leave = () => {
    if (!busy) work.close();
  };
  // The phone's own way back leads to the list too, and not out of the screen with everything typed.
  const isInFront = useIsInFront();
  // Returns true even while busy, when leave does nothing: the press is used up instead of leaving
  // the screen in the middle of a save.
  usePhoneBack(() => {
    if (!isInFront()) return false;
    leave();
    return true;
  });
  return (
    <Screen width="form" title={form.place ? 'Change place' : 'Add a place'} back={{ label: 'Back', onPress: leave }}>
      <PlaceFormView
        form={form}
        change={work.change}
        saving={running === 'save'}
        busy={busy}
        onSave={save}
        onCancel={leave}
      />
      {reason !== '' && <AnswerAlert tone="alert">{reason}</AnswerAlert>}
    </Screen>
  );
}
