import { ConfirmButton, Stack } from '@marevo/ui';
import { closeEnquiry } from '../../api/calls/professionals';
import { isClosedEnquiry, isCustomer } from './enquiryRules';
import type { EnquiryPage, EnquiryPartProps } from './useEnquiry';

interface AskFirstProps {
  work: EnquiryPage['work'];
  /** What the write is called. */
  name: string;
  /** Stands on the button, such as "Cancel booking". */
  label: string;
  /** What happens if the user confirms. */
  effect: string;
  onPress: () => void;
}

/** A button for what can't be taken back. */
export const AskFirst = ({ work, name, label, effect, onPress }: AskFirstProps) => (
  <ConfirmButton
    variant="secondary"
    disabled={work.busy}
    loading={work.running === name}
    confirm={{ title: `${label}?`, body: effect, confirmLabel: `Yes, ${label.toLowerCase()}` }}
    onPress={onPress}
  >
    {label}
  </ConfirmButton>
);

/** Ends the talk, for either side. */
export function CloseEnquiry({ page: { act, work }, thread }: EnquiryPartProps) {
  const { enquiry_id: id } = thread.enquiry;
  return (
    <Stack evenButtons>
      <AskFirst
        work={work}
        name="close"
        label={isCustomer(thread) ? 'Cancel enquiry' : 'Decline enquiry'}
        effect="The other side is told. Nobody can write here any more."
        onPress={() =>
          act({
            name: 'close',
            sends: 'CLOSE',
            send: () => closeEnquiry(id),
            isDone: ({ enquiry }) => isClosedEnquiry(enquiry),
          })
        }
      />
    </Stack>
  );
}
