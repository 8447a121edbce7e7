import { farmMember } from '../farmMember';

/** Whether the signed-in member may buy farm goods for this business. */
export const farmProcurementLink = (me: unknown, businessId: string): boolean =>
  farmMember(me, businessId).may('purchasing.view', 'procurement.view');
