/**
 * Holds the ready questions and answers for chats about vehicles and spare parts, and picks the
 * list that suits the item and the side of the chat. Each choice pairs a short button label with
 * the full sentence behind it.
 */
export interface ChatChoice {
  /** On the button. */
  label: string;
  /** What it puts into the message box. */
  text: string;
}

const I_WILL_CHECK: ChatChoice = { label: 'I will check', text: 'I will check and reply.' };

const CHOICES: Record<'VEHICLE' | 'PART', Record<'SELLER' | 'BUYER', ChatChoice[]>> = {
  VEHICLE: {
    SELLER: [
      { label: 'Still available', text: 'Yes, the vehicle is still available.' },
      { label: 'Come and see', text: 'Please request a viewing here in Marevo.' },
      I_WILL_CHECK,
    ],
    BUYER: [
      { label: 'Still for sale?', text: 'Is this vehicle still available?' },
      { label: 'Lower price?', text: 'Is the price negotiable?' },
      { label: 'Logbook?', text: 'Is the logbook available?' },
      { label: 'Any problems?', text: 'Does the vehicle have any known problems?' },
    ],
  },
  PART: {
    SELLER: [
      { label: 'Still available', text: 'Yes, the part is still available.' },
      { label: 'Check the numbers', text: 'Please check the numbers on your old part against the listing.' },
      I_WILL_CHECK,
    ],
    BUYER: [
      { label: 'Still available?', text: 'Is this part still available?' },
      { label: 'Will it fit?', text: 'Can you help me check if this is the right part?' },
      { label: 'Part number?', text: 'What number or markings are on this part?' },
      { label: 'Any faults?', text: 'Does this part have any known faults?' },
    ],
  },
};

/** Ready questions and answers for a chat about a vehicle or a spare part. */
export function motorChatChoices(item: string, side: string, negotiable = true): ChatChoice[] {
  // Both arguments are plain strings: whatever is not 'VEHICLE' counts as a part, and whatever is
  // not 'SELLER' as the buyer, so a list is found for every input. It is the shared array itself,
  // which callers must not change.
  const choices = CHOICES[item === 'VEHICLE' ? 'VEHICLE' : 'PART'][side === 'SELLER' ? 'SELLER' : 'BUYER'];
  // The label serves as the key here. If it is reworded in the table alone, the price question
  // comes back for items whose price is fixed.
  return negotiable ? choices : choices.filter(({ label }) => label !== 'Lower price?');
}
