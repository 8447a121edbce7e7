/*
 * Builds the text lines for a service from its optional facts, leaving out those that are absent.
 */
import type { OfferTypeRecord } from '../../records/goods/offerTypeRecord';

/** What the buyer of a service should know, line by line; nothing for goods. */
export function serviceLines({ service, service_model_label }: OfferTypeRecord): string[] {
  if (!service) return [];
  const { duration_minutes, service_area, availability, includes, excludes, preparation, cancellation_terms } = service;
  // A duration of 0 counts as not given.
  const duration = duration_minutes ? `about ${duration_minutes} min` : '';
  // This order is the order on screen. An empty list joins to an empty text and is dropped like a
  // missing one.
  const facts: [label: string, text: string | null | undefined][] = [
    ['Availability', availability],
    ['Included', includes?.join(', ')],
    ['Not included', excludes?.join(', ')],
    ['Before the appointment', preparation],
  ];
  // The first line is empty if model, duration and area are all absent, and the last filter
  // removes it. The cancellation line always stays.
  return [
    [service_model_label, duration, service_area].filter(Boolean).join(' · '),
    ...facts.flatMap(([label, text]) => (text ? [`${label}: ${text}`] : [])),
    `Cancellation: ${cancellation_terms}`,
  ].filter(Boolean);
}
