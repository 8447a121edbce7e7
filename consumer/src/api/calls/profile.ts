import { withRecord } from '@marevo/ui/writes';
import type { NotificationPreferencesRecord } from '../../records/account/notificationPreferences';
import { get, post, put } from '../call';

export const getProfile = () => get<{ ward_id?: string | null }>('/consumer/profile');

export const updateProfile = (profile: { displayName: string; wardId: string }) => put('/consumer/profile', profile);

export async function registerPushToken(token: string, platform: 'WEB' | 'NATIVE' = 'WEB'): Promise<void> {
  await post('/consumer/push-token', { token, platform });
}

type FulfillmentPreference = 'PICKUP' | 'DELIVERY';

export const getPreferences = () =>
  get<{ fulfillment_preference?: FulfillmentPreference | null }>('/consumer/preferences');

interface ShoppingPreferences {
  preferredBrands: string[];
  preferredSizes: string[];
  budgetMin?: number;
  budgetMax?: number;
  fulfillmentPreference?: FulfillmentPreference;
}

export const updatePreferences = (preferences: ShoppingPreferences) => put('/consumer/preferences', preferences);

export const getNotificationPreferences = () =>
  get<NotificationPreferencesRecord>('/consumer/notification-preferences');

/** Takes what changes, and answers all of them. */
export const setNotificationPreferences = (changes: NotificationPreferencesRecord) =>
  withRecord(put<NotificationPreferencesRecord>('/consumer/notification-preferences', changes));
