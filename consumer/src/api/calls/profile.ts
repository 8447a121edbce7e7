/*
 * Reads and writes the customer's profile, shopping preferences and notification preferences, and
 * registers a token for push messages. Each of the three records is read and written on one path.
 */
import { withRecord } from '@marevo/ui/writes';
import type { NotificationPreferencesRecord } from '../../records/account/notificationPreferences';
import type { CustomerProfile, ShoppingPreferences, ShoppingPreferencesRecord } from '../../records/account/profile';
import { get, post, put } from '../call';

export const getProfile = () => get<CustomerProfile>('/consumer/profile');

export const updateProfile = (profile: { displayName: string; wardId: string }) => put('/consumer/profile', profile);

/**
 * The platform defaults to "WEB", so a native app has to pass "NATIVE" itself. Callers get no
 * answer, but a rejected post still reaches them through the `await`.
 */
export async function registerPushToken(token: string, platform: 'WEB' | 'NATIVE' = 'WEB'): Promise<void> {
  await post('/consumer/push-token', { token, platform });
}

export const getPreferences = () => get<ShoppingPreferencesRecord>('/consumer/preferences');

export const updatePreferences = (preferences: ShoppingPreferences) => put('/consumer/preferences', preferences);

export const getNotificationPreferences = () =>
  get<NotificationPreferencesRecord>('/consumer/notification-preferences');

/** Sends only what changes, and returns all preferences. */
export const setNotificationPreferences = (changes: NotificationPreferencesRecord) =>
  withRecord(put<NotificationPreferencesRecord>('/consumer/notification-preferences', changes));
