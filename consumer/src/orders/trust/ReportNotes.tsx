import { InlineAlert } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { Dispute } from '../../api/calls/disputes';
import { useWhileShown } from '../../navigation/useWhileShown';
import { useMoreDetails } from '../detail/useMoreDetails';
import { disputesQuery } from './disputesQuery';
import { reportNote } from './reportNote';

/** At the top of an order: reports that go no further without the customer, and what Marevo has decided. */
export function ReportNotes({ orderId }: { orderId: string }) {
  const isShown = useIsFocused();
  const { data, isFetching } = useQuery({ ...disputesQuery(orderId), enabled: useWhileShown() });
  const { show } = useMoreDetails(orderId);
  // The reports from when the page was opened: a new one from this page shows further down, where its user is.
  const [found, setFound] = useState<readonly Dispute[]>();
  if (found && !isShown) setFound(undefined);
  if (!found && isShown && !isFetching && data?.disputes) setFound(data.disputes);
  return data?.disputes?.map((report) => {
    const { dispute_id: id, type_label: about } = report;
    const note = (!found || found.some(({ dispute_id }) => dispute_id === id)) && reportNote(report);
    return note ? (
      <InlineAlert
        key={id}
        tone={note.isWaiting ? 'warning' : note.isRefunded ? 'success' : 'info'}
        title={about}
        action={{ label: note.label, about, onPress: () => show(id) }}
      >
        {note.text}
      </InlineAlert>
    ) : null;
  });
}
