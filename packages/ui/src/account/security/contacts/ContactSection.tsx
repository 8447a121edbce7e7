import { useState } from 'react';
import { Button } from '../../../controls/buttons/Button';
import { TapShield } from '../../../controls/dialogs/TapShield';
import { AnswerAlert } from '../../../layout/AnswerAlert';
import { Stack } from '../../../layout/Stack';
import { messageOf } from '../../messageOf';
import type { ExtraContact } from '../../securityOverview';
import { channelLook } from '../channelLook';
import { SecurityDivider } from '../parts/SecurityDivider';
import { SecurityRow } from '../parts/SecurityRow';
import { removeContact } from '../securityChange';
import { useSecurityScreen } from '../securityScreen';
import { AddEmailRow } from './AddEmailRow';
import { EmailRow } from './EmailRow';
import { PhoneRow } from './PhoneRow';

export function ContactSection() {
  const { settings, run, save } = useSecurityScreen();
  const { extraContacts } = settings;
  const [error, setError] = useState('');

  const remove = (id: string) =>
    run(removal(id), async () => {
      setError('');
      await save(removeContact(id)).catch((failure) => setError(messageOf(failure)));
    });

  return (
    <>
      <EmailRow />
      <SecurityDivider />
      <PhoneRow />
      {extraContacts.length > 0 && (
        <Stack gap={2}>
          {extraContacts.map((contact) => (
            <ExtraContactRow key={contact.id} contact={contact} onRemove={() => remove(contact.id)} />
          ))}
          <TapShield key={extraContacts.length} />
        </Stack>
      )}
      {error ? <AnswerAlert tone="alert">{error}</AnswerAlert> : null}
      <SecurityDivider />
      <AddEmailRow />
    </>
  );
}

function ExtraContactRow({ contact, onRemove }: { contact: ExtraContact; onRemove: () => void }) {
  const { buttonState } = useSecurityScreen();
  const { id, channel, destination } = contact;
  return (
    <>
      <SecurityDivider />
      <SecurityRow
        testID={`extra-contact-${id}`}
        icon={channelLook(channel).icon}
        title={channel === 'EMAIL' ? 'Other email address' : 'Other phone number'}
        subtitle={destination}
        trailing={
          <Button
            testID={`extra-contact-remove-${id}`}
            variant="secondary"
            size="sm"
            onPress={onRemove}
            {...buttonState(removal(id))}
          >
            Remove
          </Button>
        }
      />
    </>
  );
}

const removal = (id: string) => `remove-${id}`;
