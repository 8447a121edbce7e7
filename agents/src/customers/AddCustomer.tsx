import { Button, InlineAlert, Stack, ThemedText, usePhoneBack } from '@marevo/ui';
import { type Dispatch, useState } from 'react';
import { useAgentAction } from '../shared/useAgentAction';
import { CustomerForm } from './CustomerForm';
import type { CustomerDetails } from './customerCalls';
import type { DirectoryMove } from './directoryState';
import { openSaved } from './openSaved';
import { useCustomerDraft } from './useCustomerDraft';

const TITLE = 'Add a customer';

interface AddCustomerProps {
  tab: string;
  /** What the agent has just looked for in vain. */
  searched: Partial<CustomerDetails>;
  move: Dispatch<DirectoryMove>;
}

/**
 * Saves a new customer and opens their page. The form begins with what was searched for, unless the last customer may
 * not be saved.
 */
export function AddCustomer({ tab, searched, move }: AddCustomerProps) {
  const form = useCustomerDraft();
  const { busy, act } = useAgentAction();
  /** The form still holds a customer from an earlier visit: the agent is asked first whether to go on with them. */
  const [isAsked, setIsAsked] = useState(form.isTouched);
  /** The customer who is being saved, even since before this form was opened: the answer is about nobody else. */
  const [savingName, setSavingName] = useState(form.busy ? form.name : '');
  // After the save, an empty form tells that it worked. Words in it tell that it failed, or are about the next customer.
  const isSaved = savingName !== '' && !form.busy && !form.isTouched;
  if (savingName && !form.busy && form.isTouched) setSavingName('');
  // The last customer was saved meanwhile: what is typed next is about somebody else.
  if (isAsked && !form.isTouched) setIsAsked(false);
  const toList = () => move({ type: 'list' });

  const save = () => {
    setSavingName(form.name);
    void form.save((customer) => void act('open', () => openSaved(tab, customer), move));
  };

  if (isAsked) {
    const addAnother = () => {
      setIsAsked(false);
      setSavingName('');
      form.clear();
    };
    return (
      <UnsavedCustomer
        name={form.name}
        reason={form.failure}
        isRefused={form.isRefused}
        isSaving={form.busy}
        onGoOn={() => setIsAsked(false)}
        onOther={addAnother}
        onBack={toList}
      />
    );
  }
  // Joins the form only with the first letter: without one, nobody is asked later whether to go on with this customer.
  const begun = form.isTouched || isSaved ? {} : searched;
  return (
    <CustomerForm
      tab={tab}
      title={TITLE}
      news={isSaved ? `${savingName} is saved.` : undefined}
      form={{
        ...form,
        details: { ...form.details, ...begun },
        change: (typed) => form.change({ ...begun, ...typed }),
      }}
      busy={form.busy || busy}
      onSave={save}
      onCancel={toList}
      move={move}
    />
  );
}

interface UnsavedCustomerProps {
  name: string;
  reason?: string;
  isRefused: boolean;
  /** Nobody else can be added until the save is answered: otherwise the agent would never hear of a refusal. */
  isSaving: boolean;
  onGoOn: () => void;
  onOther: () => void;
  onBack: () => void;
}

/** Asks before the agent types the next customer over one who is not saved. */
function UnsavedCustomer({ name, reason, isRefused, isSaving, onGoOn, onOther, onBack }: UnsavedCustomerProps) {
  usePhoneBack(() => {
    onBack();
    return true;
  });
  return (
    <Stack evenButtons>
      <ThemedText variant="title">{TITLE}</ThemedText>
      <InlineAlert tone={isRefused ? 'alert' : 'warning'} title={`${name} may not be saved yet`}>
        {reason}
      </InlineAlert>
      <Button size="lg" block onPress={onGoOn}>
        {`Go on with ${name}`}
      </Button>
      <ThemedText>{`If you add somebody else, what you typed for ${name} is deleted.`}</ThemedText>
      <Button size="lg" variant="secondary" block loading={isSaving} onPress={onOther}>
        Add somebody else
      </Button>
    </Stack>
  );
}
