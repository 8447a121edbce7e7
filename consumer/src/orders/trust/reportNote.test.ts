import type { Dispute } from '../../api/calls/disputes';
import { reportNote } from './reportNote';

const note = (more: Partial<Dispute>) => {
  const report = {
    dispute_id: 'd1',
    case_number: 'C1',
    dispute_type: 'OTHER',
    type_label: 'Other',
    order_line_id: 'l1',
  };
  const { label, text } = reportNote({ ...report, stage: 'Marevo needs a photo.', ...more }) ?? {};
  return label && `${label}: ${text}`;
};

it.each<[string, string | undefined, string | undefined]>([
  [
    'a photo, by when and of what',
    note({
      evidence_needed: true,
      can_reply: true,
      overdue_text: 'The case closes on 30 December.',
      evidence_requirement: { requirement: 'PHOTO_REQUIRED', items: ['The damage', 'The package'] },
    }),
    'Add a photo: The case closes on 30 December. Needed: The damage; The package',
  ],
  ['a photo without a day', note({ evidence_needed: true }), 'Add a photo: Marevo needs a photo.'],
  [
    'a decision with its refund',
    note({ resolution: { text: 'You were right.' }, refund_note: 'UGX 4,800 go back.', latest_update: 'Decided' }),
    'See the report: You were right. UGX 4,800 go back.',
  ],
  ['a question', note({ can_reply: true, latest_update: 'Which bag was open?' }), 'Reply: Which bag was open?'],
  ['a report that Marevo checks', note({ can_reply: true, overdue_text: 'It takes longer.' }), undefined],
])('%s', (_, text, expected) => expect(text).toBe(expected));
