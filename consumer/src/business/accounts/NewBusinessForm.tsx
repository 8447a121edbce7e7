/*
 * Draws the registration form from the values and sending state in `creation`; it keeps no state
 * of its own. Which questions appear depends on earlier answers: a merchant company makes the name
 * needless, and the activity "Other" asks for a description. After an unclear outcome the fields
 * are locked and only sending again remains, so that the retry carries the same values as the
 * first request.
 */
import { Button, Screen, Select, TextInput } from '@marevo/ui';
import type { BusinessRegistrationOptions } from '../../records/business/BusinessAccount';
import { SendingOutcome } from '../page/SendingOutcome';
import {
  asksForName,
  BUSINESS_ACTIVITIES,
  DIFFERENT_BUSINESS,
  isComplete,
  type NewBusinessFields,
  phoneProblem,
} from './newBusiness';
import type { useNewBusiness } from './useNewBusiness';

/**
 * Limits both the business name and the description of another activity, in characters.
 */
const NAME_LENGTH = 120;

interface NewBusinessFormProps {
  options: BusinessRegistrationOptions;
  /**
   * Must come from the parent: `BusinessAccountScreen` also uses its `busy` and `forgetFailure`,
   * which a second call of the hook here would not share.
   */
  creation: ReturnType<typeof useNewBusiness>;
  onBack: () => void;
}

export function NewBusinessForm({ options, creation, onBack }: NewBusinessFormProps) {
  const { values, change, isUnclear, busy, submit } = creation;
  // Applies to the inputs only. The submit button looks at `busy` and completeness instead, since
  // it must stay usable for the retry when the outcome is unclear.
  const disabled = busy || isUnclear;
  // Binds a text input to the field of the same name; the computed key makes each change touch
  // that field alone.
  const field = (name: 'name' | 'otherActivity' | 'phone') => ({
    value: values[name],
    onChangeText: (text: string) => change({ [name]: text }),
    editable: !disabled,
  });
  // Does the same for a `Select`. The cast holds for the string fields it is called with;
  // `isConfirmed` is a boolean and has its own button below.
  const choice = (name: keyof NewBusinessFields) => ({
    value: values[name] as string,
    onValueChange: (value: string) => change({ [name]: value }),
    disabled,
  });
  return (
    <Screen title="Create a business account" back={{ label: 'My businesses', onPress: onBack }} width="reading">
      {options.companies.length > 0 && (
        <Select
          label="Which business?"
          options={[
            ...options.companies.map(({ id, name }) => ({ value: id, label: name })),
            { value: DIFFERENT_BUSINESS, label: 'A different business' },
          ]}
          {...choice('company')}
        />
      )}
      {asksForName(values) && (
        <TextInput label="What is your business called?" maxLength={NAME_LENGTH} {...field('name')} />
      )}
      <Select
        label="What does your business do?"
        options={BUSINESS_ACTIVITIES.map((activity) => ({ value: activity, label: activity }))}
        {...choice('activity')}
      />
      {values.activity === 'Other' && (
        <TextInput label="What kind of business?" maxLength={NAME_LENGTH} {...field('otherActivity')} />
      )}
      <TextInput label="Business phone number" inputMode="tel" {...field('phone')} problem={phoneProblem(values)} />
      <Select
        label="Where is your business?"
        searchable
        options={options.locations.map(({ id, name, region }) => ({ value: id, label: `${name} (${region})` }))}
        {...choice('unitId')}
      />
      <Select
        label="Who will buy things?"
        options={[
          { value: 'me', label: 'Just me' },
          { value: 'staff', label: 'Me and my staff' },
        ]}
        {...choice('buyers')}
      />
      <Button
        variant={values.isConfirmed ? 'primary' : 'secondary'}
        selected={values.isConfirmed}
        icon={values.isConfirmed ? 'check' : undefined}
        disabled={disabled}
        onPress={() => change({ isConfirmed: !values.isConfirmed })}
      >
        {values.isConfirmed ? 'Confirmed: I can register this business' : 'Confirm I own or can register this business'}
      </Button>
      <SendingOutcome
        sending={creation}
        unclear="We could not confirm your last request. Retry to avoid creating the same business twice."
      />
      <Button loading={busy} disabled={busy || !isComplete(values, options)} onPress={submit}>
        {isUnclear ? 'Try again' : 'Create business account'}
      </Button>
    </Screen>
  );
}
