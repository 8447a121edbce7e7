import type { BusinessCategoriesView } from '../records/BusinessCategories';

/** Vehicles and property: a business sells them in a role, such as a dealer's, and not by category. */
export type ActivityName = 'motors' | 'property';

interface Activity {
  title: string;
  roles: readonly { role: string; name: string; means: string }[];
  /** Shown to a business that may sell vehicles or property. */
  active: string;
  ask: string;
  question: string;
  /** In these states the business may choose its roles anew. */
  openIn: readonly string[];
}

export const ACTIVITIES: Record<ActivityName, Activity> = {
  motors: {
    title: 'Motors',
    roles: [
      { role: 'DEALER', name: 'Vehicle Dealer', means: 'sell vehicles you own' },
      { role: 'BROKER', name: 'Vehicle Broker', means: 'sell for other owners' },
    ],
    active: 'You can sell vehicles',
    ask: 'Sell vehicles',
    question: 'How do you sell vehicles? Choose one or both.',
    openIn: ['NONE', 'DENIED', 'PENDING', 'NEEDS_REVIEW'],
  },
  property: {
    title: 'Property',
    roles: [
      { role: 'AGENT', name: 'Property Agent', means: 'sell for other people' },
      { role: 'DEVELOPER', name: 'Property Developer', means: 'sell from your projects' },
    ],
    active: 'You can sell property',
    ask: 'Sell property',
    question: 'How do you sell property? Choose one or both.',
    openIn: ['NONE', 'DENIED', 'PENDING'],
  },
};

/**
 * How far the business has come with selling vehicles or property. Roles and state are left out if it has never asked.
 */
export function activityState(view: BusinessCategoriesView, name: ActivityName) {
  const { roles, active, openIn } = ACTIVITIES[name];
  const known = view[name];
  const status = known?.status ?? 'NONE';
  const chosen = [...(known?.roles ?? [])];
  const isWaiting = status === 'PENDING' || status === 'NEEDS_REVIEW';
  return {
    chosen,
    mayAsk: openIn.includes(status),
    ...(known &&
      status !== 'NONE' && {
        roles: chosen.map((role) => (role === roles[0]?.role ? roles[0] : roles[1])?.name).join(' · '),
        state: status === 'ACTIVE' ? active : isWaiting ? 'Marevo is checking' : 'Ask Marevo for help',
      }),
  };
}
