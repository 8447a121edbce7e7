/**
 * Wording for the page where people see and remove what the assistant remembers;
 * `assistantTexts.ts` holds the same texts under the same name.
 */
export const MEMORY_COPY = {
  title: 'What I know about you',
  stated: 'What you told me',
  inferred: 'What I noticed from your orders',
  removeNote: 'Removing this is permanent for this item: I will not work it out again.',
  newMarker: 'New',
  personalizationOn: 'Personalization is on. Turn it off and I stop using what I noticed and hide it here.',
  personalizationOff: 'Personalization is off. I am not using anything I noticed from your orders.',
};
