/*
 * Edits the master application and sends it as a draft or for review. Each edit is a move passed
 * to change, and the form also remembers the saved application that it builds on. Both buttons
 * save the details; submitting then sends the version which that save returned. If details were
 * changed elsewhere, both stay blocked until somebody chooses which to go on with.
 */
import { AnswerAlert, Button, InlineAlert, Row, SessionChangedError, TextInput } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { bearerToken } from '../session/bearerToken';
import type { AgentApplication } from '../standing/AgentMe';
import { saveMasterDraft, submitMasterApplication } from './applicationCalls';
import { CityChoice } from './CityChoice';
import {
  hasDetails,
  isOpenApplication,
  MASTER_FIELDS,
  type MasterField,
  newerDetails,
  versionToSave,
} from './masterForm';
import { NewerDetails } from './NewerDetails';
import type { useApplicationWrite } from './useApplicationWrite';
import { useMasterForm } from './useMasterForm';
import { WardChoice } from './WardChoice';

/**
 * Names only the fields whose keyboard differs; the others are plain text inputs.
 */
const KEYBOARDS: Partial<Record<MasterField, ComponentProps<typeof TextInput>>> = {
  representativeName: { autoCapitalize: 'words' },
  contactPhone: { keyboardType: 'phone-pad' },
  legalName: { autoCapitalize: 'words' },
};
const SAVED = 'These details are saved.';
/**
 * The inputs are drawn in the order in which MASTER_FIELDS lists them.
 */
const FIELDS = Object.keys(MASTER_FIELDS) as MasterField[];

/**
 * Takes what the write hook returns, except the failure, which the parent draws.
 */
type MasterApplicationFormProps = Omit<ReturnType<typeof useApplicationWrite>, 'failure'> & {
  application?: AgentApplication;
};

export function MasterApplicationForm({ application, ...writing }: MasterApplicationFormProps) {
  const { running, isSaved, write, keep, dropFailure } = writing;
  const [form, change] = useMasterForm(application);
  const { details } = form;
  const newer = newerDetails(form);
  const busy = Boolean(running);
  const blocked = busy || newer.length > 0;
  // Details that were saved on an earlier visit are no answer to a tap.
  const Saved = isSaved ? AnswerAlert : InlineAlert;

  // Used by both buttons. The answer goes into the form, so that the next save builds on its
  // version, and through keep to the write hook.
  const save = async (known?: AgentApplication) => {
    const saved = await saveMasterDraft({ details, version: versionToSave(form, known) });
    change({ type: 'saved', application: saved });
    keep(saved);
    return saved;
  };
  // Comparing details lets a save whose answer was lost be recognised as done, instead of being
  // sent again.
  const saveDraft = () =>
    write({ name: 'save', sends: details, send: save, isDone: (known) => hasDetails(known, details) });
  const submit = () =>
    write({
      name: 'submit',
      sends: details,
      send: async (known) => {
        // Somebody else may sign in while the save is under way. The token from before is compared
        // with the one after it, so that no application is submitted in another agent's name.
        const token = bearerToken();
        const saved = await save(known);
        if (bearerToken() !== token) throw new SessionChangedError('Account changed.');
        // The submit must name the version that the save has just made, not the one it was made
        // from: a save from 2 that returns 3 is submitted as 3.
        await submitMasterApplication(saved.version);
        return { ...saved, status: 'SUBMITTED' };
      },
      // Both parts are needed: an application that is no longer open but holds other details was
      // not sent from this form.
      isDone: (known) => !isOpenApplication(known) && hasDetails(known, details),
      isFinal: true,
    });

  // The earlier failure goes too, since it speaks of details that the choice has now settled.
  const choose = (type: 'takeNewer' | 'keepMine') => {
    dropFailure();
    change({ type });
  };

  return (
    <>
      {FIELDS.map((field) => (
        <TextInput
          key={field}
          label={MASTER_FIELDS[field]}
          value={details[field] ?? ''}
          onChangeText={(text) => change({ type: 'type', field, text })}
          editable={!busy}
          {...KEYBOARDS[field]}
        />
      ))}
      <CityChoice
        cityId={details.cityId}
        disabled={busy}
        onChoose={(cityId) => change({ type: 'chooseCity', cityId })}
      />
      <WardChoice form={form} disabled={busy} change={change} />
      {newer.length > 0 && <NewerDetails names={newer} onChoose={choose} />}
      <Row align="stretch">
        <Button
          variant="secondary"
          style={styles.half}
          loading={running === 'save'}
          disabled={blocked}
          onPress={saveDraft}
        >
          Save draft
        </Button>
        <Button style={styles.half} loading={running === 'submit'} disabled={blocked} onPress={submit}>
          Submit for review
        </Button>
      </Row>
      {form.source && hasDetails(form.source, details) && <Saved tone="success">{SAVED}</Saved>}
    </>
  );
}

const styles = StyleSheet.create({ half: { flex: 1, paddingHorizontal: 8 } });
