import { ThemedText } from '@marevo/ui';
import type { AssetAppointment } from '../../records/assets/AssetAppointment';

/** What people wrote about a visit: where to meet, what to bring, how it went. */
export const VisitNotes = ({ visit }: { visit: AssetAppointment }) =>
  [visit.location_text, visit.instructions, visit.outcome_note].map(
    (note, place) =>
      note && (
        // biome-ignore lint/suspicious/noArrayIndexKey: each has its own place
        <ThemedText key={place}>{note}</ThemedText>
      ),
  );
