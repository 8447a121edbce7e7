import { type KnownCapabilities, motorsCanManage } from './businessShape';
import type { MerchantRoute } from './merchantRoutes';

/** A screen on which a vehicle dealer works. */
interface MotorTask {
  title: string;
  mode: 'add' | 'list' | 'sales';
  salesPane?: 'leads' | 'appointments' | 'offers' | 'deals';
  /** The label of the count on the merchant's home that belongs to this task. */
  metric?: string;
  /** What stands beside that count. */
  unit?: string;
}

export const MOTOR_TASKS = {
  MotorsAdd: { title: 'Add vehicle', mode: 'add' },
  MotorsVehicles: { title: 'My vehicles', mode: 'list' },
  MotorsBuyers: {
    title: 'Interested buyers',
    mode: 'sales',
    salesPane: 'leads',
    metric: 'New enquiries today',
    unit: 'new today',
  },
  MotorsVisits: {
    title: 'Vehicle visits',
    mode: 'sales',
    salesPane: 'appointments',
    metric: 'Requested appointments',
    unit: 'requested',
  },
  MotorsOffers: {
    title: 'Buyer offers',
    mode: 'sales',
    salesPane: 'offers',
    metric: 'Offers awaiting response',
    unit: 'waiting for reply',
  },
  MotorsSales: { title: 'My vehicle sales', mode: 'sales', salesPane: 'deals' },
} satisfies Partial<Record<MerchantRoute, MotorTask>>;

type MotorRoute = keyof typeof MOTOR_TASKS;

const isMotorRoute = (route: string): route is MotorRoute => Object.hasOwn(MOTOR_TASKS, route);

export const motorsTaskForRoute = (route: string | null | undefined): MotorTask | undefined =>
  route && isMotorRoute(route) ? MOTOR_TASKS[route] : undefined;

/** What the merchant's home knows of the business. */
export interface MerchantHomeSummary {
  phase: string;
  capabilities?: KnownCapabilities;
  activities: { key: string; canCreate: boolean; metrics: { label: string; count: unknown }[] }[];
  /** Parts that could not be read just now. */
  unavailableSections?: string[];
}

const motorsActivity = ({ activities }: MerchantHomeSummary) => activities.find(({ key }) => key === 'MOTORS');

/** The tasks that the home offers, in their order. */
export function motorsHomeTasks(home: MerchantHomeSummary): MerchantRoute[] {
  const activity = motorsActivity(home);
  if (home.phase === 'RESTRICTED' || !motorsCanManage(home.capabilities) || !activity) return [];
  const tasks = Object.keys(MOTOR_TASKS) as MotorRoute[];
  return tasks.filter((route) => route !== 'MotorsAdd' || activity.canCreate);
}

/** The count under this label, when the server gave a usable one. */
export function motorsMetric(home: MerchantHomeSummary, label: string): number | undefined {
  if (home.unavailableSections?.includes('activity:MOTORS')) return undefined;
  const count = motorsActivity(home)?.metrics.find((metric) => metric.label === label)?.count;
  return typeof count === 'number' && Number.isSafeInteger(count) && count >= 0 ? count : undefined;
}
