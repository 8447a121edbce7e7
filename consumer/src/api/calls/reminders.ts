import { get, post } from '../call';
import { path } from '../path';

export const listReminders = () => get<{ reminders: unknown[] }>('/consumer/reminders');

export const cancelReminder = async (reminderId: string) => post(path`/consumer/reminders/${reminderId}/cancel`);
