/** The kinds of dispute that a customer can open, in the order of the form. */
export const DISPUTE_TYPES = [
  { value: 'ITEM_NOT_RECEIVED', label: 'I did not receive my item' },
  { value: 'DAMAGED_ITEM', label: 'The item arrived damaged' },
  { value: 'WRONG_ITEM', label: 'I received the wrong item' },
  { value: 'DEFECTIVE', label: 'The item does not work' },
  { value: 'MISSING_PARTS', label: 'Parts or accessories are missing' },
  { value: 'NOT_AS_DESCRIBED', label: 'Different from the listing' },
  { value: 'DELIVERY_PROBLEM', label: 'A problem with the delivery' },
  { value: 'REFUND_DECISION', label: 'I disagree with a refund decision' },
  { value: 'RETURN', label: 'A problem with my return' },
  { value: 'WARRANTY', label: 'A warranty problem' },
  { value: 'PAYMENT', label: 'A payment problem' },
  { value: 'OTHER', label: 'Something else' },
] as const;
