import { lookUp } from '@marevo/ui';
import type { ServiceEnquiry, ServiceEnquiryThread } from '../../records/assets/ServiceEnquiry';
import { serviceTime } from '../professionalWords';

export const isClosedEnquiry = ({ state }: ServiceEnquiry): boolean => state === 'CANCELLED' || state === 'DECLINED';

/** Whether the enquiry can still be quoted and booked. */
export const isOpenEnquiry = ({ state }: ServiceEnquiry): boolean => ['OPEN', 'RESPONDED', 'QUOTED'].includes(state);

/**
 * Whether the viewer can settle price and time now: customers by a booking, professionals by a quotation. Once there is
 * a booking, only the professional can, until they have named a price or accepted the booking.
 */
export function canSettle(thread: ServiceEnquiryThread): boolean {
  const { enquiry, booking } = thread;
  if (!isOpenEnquiry(enquiry)) return false;
  if (!booking || booking.state === 'DECLINED' || booking.state === 'CANCELLED') return true;
  return !isCustomer(thread) && booking.state === 'REQUESTED' && !Number(enquiry.quote_amount);
}

/** All that both sides base their decisions on, as text to be compared. */
export function agreement(thread: ServiceEnquiryThread | undefined): string {
  const { enquiry, booking } = thread ?? {};
  return JSON.stringify([
    enquiry && isOpenEnquiry(enquiry),
    enquiry?.quoted_at,
    booking?.booking_id,
    booking?.state,
    booking?.scheduled_at,
  ]);
}

export const isCustomer = ({ role }: ServiceEnquiryThread): boolean => role === 'CUSTOMER';

export const isVehicleEnquiry = ({ enquiry, listing }: ServiceEnquiryThread): boolean =>
  enquiry.vertical === 'MOTORS' || listing?.vertical === 'MOTORS';

export const enquiryTime = (thread: ServiceEnquiryThread, moment: string): string =>
  serviceTime(moment, isVehicleEnquiry(thread));

type BookingControl = 'accept' | 'decline' | 'time' | 'start' | 'complete' | 'cancel' | 'report' | 'confirm' | 'rate';

const CONTROLS: Record<'professional' | 'customer', Record<string, BookingControl[]>> = {
  professional: {
    REQUESTED: ['accept', 'decline', 'time'],
    ACCEPTED: ['time', 'start', 'cancel', 'report'],
    SCHEDULED: ['time', 'start', 'complete', 'cancel', 'report'],
    IN_PROGRESS: ['complete', 'cancel', 'report'],
  },
  customer: {
    REQUESTED: ['cancel'],
    ACCEPTED: ['cancel'],
    SCHEDULED: ['cancel'],
    COMPLETED: ['confirm', 'rate'],
    REPORT_SUBMITTED: ['confirm', 'rate'],
    CONFIRMED: ['rate'],
  },
};

/** What the viewer can do with the booking now. Some professionals complete their work with a report. */
export function bookingControls(thread: ServiceEnquiryThread): BookingControl[] {
  const { booking, professional } = thread;
  const controls = lookUp(CONTROLS[isCustomer(thread) ? 'customer' : 'professional'], booking?.state ?? '') ?? [];
  const left = { rate: !booking?.rating, report: professional.reportsOnAsset, complete: !professional.reportsOnAsset };
  return controls.filter((control) => !(control in left) || left[control as keyof typeof left]);
}
