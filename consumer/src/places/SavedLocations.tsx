import { AnswerAlert, Button, Screen, usePhoneBack, useStartAtTop } from '@marevo/ui';
import { useReducer, useState } from 'react';
import type { SavedLocation } from '../api/calls/savedLocations';
import type { ConsumerScreenProps } from '../navigation/ConsumerScreen';
import { backOr } from '../navigation/params/shellBack';
import { useIsInFront } from '../navigation/useIsInFront';
import { PlaceFormView } from './PlaceFormView';
import { formFor, placeForm } from './placeForm';
import { SavedPlaceList } from './SavedPlaceList';
import { type SavedPlaces, useSavedPlaces } from './useSavedPlaces';
import { freeName } from './usualNames';

/** The places to which the customer's orders can go. */
export function SavedLocations({ navigation }: ConsumerScreenProps<'SavedLocations'>) {
  const actions = useSavedPlaces();
  const [editing, setEditing] = useState<{ place?: SavedLocation }>();

  if (editing) {
    const close = () => {
      actions.clearError();
      setEditing(undefined);
    };
    return <EditPlace place={editing.place} actions={actions} onClose={close} />;
  }
  const add = () => {
    actions.clearError();
    setEditing({});
  };
  const leave = () => {
    if (!actions.busy) backOr(navigation, () => navigation.navigate('More'));
  };
  return (
    <Screen width="form" title="My places" back={{ label: 'Back', onPress: leave }}>
      {actions.error !== '' && <AnswerAlert tone="alert">{actions.error}</AnswerAlert>}
      <SavedPlaceList actions={actions} onChange={(place) => setEditing({ place })} />
      <Button block size="lg" icon="plus" disabled={actions.busy} onPress={add}>
        Add a place
      </Button>
    </Screen>
  );
}

interface EditPlaceProps {
  place?: SavedLocation;
  actions: SavedPlaces;
  onClose: () => void;
}

function EditPlace({ place, actions: { places, error, running, busy, save }, onClose }: EditPlaceProps) {
  useStartAtTop();
  const [form, change] = useReducer(placeForm, place, (one) => formFor(one, freeName(places)));
  const leave = () => {
    if (!busy) onClose();
  };
  // The phone's own way back leads to the list too, and not out of the screen with everything typed.
  const isInFront = useIsInFront();
  usePhoneBack(() => {
    if (!isInFront()) return false;
    leave();
    return true;
  });
  return (
    <Screen width="form" title={place ? 'Change place' : 'Add a place'} back={{ label: 'Back', onPress: leave }}>
      <PlaceFormView
        form={form}
        change={change}
        saving={running === 'save'}
        busy={busy}
        onSave={() =>
          save(form, { onSaved: onClose, onStale: (latest) => change({ type: 'readAgain', place: latest }) })
        }
        onCancel={onClose}
      />
      {error !== '' && <AnswerAlert tone="alert">{error}</AnswerAlert>}
    </Screen>
  );
}
