import {
  AnswerAlert,
  Button,
  InlineAlert,
  IntoView,
  isPayingNumber,
  normalizePhoneInput,
  Stack,
  TextInput,
  ThemedText,
  usePhoneBack,
  useStartAtTop,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { Dispatch } from 'react';
import { FailureOf } from '../shared/FailureOf';
import { phoneDigits } from '../shared/phoneDigits';
import { useAgentAction } from '../shared/useAgentAction';
import { type AgentCustomer, type CustomerDetails, customersQuery, isLike } from './customerCalls';
import type { DirectoryMove } from './directoryState';
import { openListed } from './openListed';
import type { useCustomerDraft } from './useCustomerDraft';

interface CustomerFormProps {
  tab: string;
  title: string;
  /** The customer who is being edited. */
  customer?: AgentCustomer;
  /** Says that the last customer was saved. */
  news?: string;
  form: ReturnType<typeof useCustomerDraft>;
  /** Something that follows the save is under way. */
  busy?: boolean;
  onSave: () => void;
  onCancel: () => void;
  move: Dispatch<DirectoryMove>;
}

/** The country of a number is known only once the number is whole. */
const isFromAbroad = (phone: string) => normalizePhoneInput(phone) !== null && !isPayingNumber(phone);

/**
 * Who has the number already that the server has refused. The refusal names them only in its text, so the list is asked.
 */
function useHolder({ details: { phone }, isRefused }: CustomerFormProps['form'], customer?: AgentCustomer) {
  const digits = isRefused ? phoneDigits(phone) : '';
  const { data } = useQuery({ ...customersQuery(digits), enabled: digits !== '' });
  if (!digits) return undefined;
  return data?.customers.find((one) => one.reference !== customer?.reference && isLike(one, { phone }));
}

export function CustomerForm({
  tab,
  title,
  customer,
  news,
  form,
  busy: isSaving = form.busy,
  onSave,
  onCancel,
  move,
}: CustomerFormProps) {
  const { details, change, failure } = form;
  const holder = useHolder(form, customer);
  const { busy: isOpening, failure: notOpened, act } = useAgentAction();
  const busy = isSaving || isOpening;
  useStartAtTop();
  const open = (one: AgentCustomer) =>
    act(
      'open',
      () => openListed(tab, one),
      (opened) => {
        move(opened);
        // They were added once more. Another name is somebody who shares their phone, and is still to be saved.
        if (isLike(one, { name: details.name })) form.clear();
        else form.keep();
      },
    );
  const cancel = () => {
    form.clear();
    onCancel();
  };
  usePhoneBack(() => {
    if (!busy) cancel();
    return true;
  });
  const field = (name: keyof CustomerDetails) => ({
    value: details[name],
    onChangeText: (text: string) => change({ [name]: text }),
    editable: !busy,
  });
  return (
    <Stack>
      <ThemedText variant="title">{title}</ThemedText>
      {news && <InlineAlert tone="success">{news}</InlineAlert>}
      <TextInput
        label="Phone number"
        icon="phone"
        keyboardType="phone-pad"
        maxLength={32}
        placeholder="07XX XXX XXX"
        helperText={isFromAbroad(details.phone) ? 'Only a Ugandan number can pay with mobile money.' : undefined}
        {...field('phone')}
      />
      <TextInput label="Customer name" autoCapitalize="words" maxLength={100} {...field('name')} />
      <TextInput label="Where they live (optional)" maxLength={250} {...field('address')} />
      <Button
        size="lg"
        block
        loading={isSaving}
        disabled={isOpening || !details.name.trim() || !details.phone.trim()}
        onPress={onSave}
      >
        Save customer
      </Button>
      {failure && <AnswerAlert tone={form.isRefused ? 'alert' : 'warning'}>{failure}</AnswerAlert>}
      {holder && (
        <IntoView comesLate>
          <Button variant="secondary" block loading={isOpening} onPress={() => open(holder)}>
            {`Open ${holder.customer.display_name}`}
          </Button>
        </IntoView>
      )}
      <FailureOf action="open" failure={notOpened} />
      <Button variant="secondary" block disabled={busy} onPress={cancel}>
        Cancel
      </Button>
    </Stack>
  );
}
