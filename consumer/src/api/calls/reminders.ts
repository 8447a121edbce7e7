import { path } from '@marevo/ui/client';
import { get, post } from '../call';

export const listReminders = () => get<{ reminders: unknown[] }>('/consumer/reminders');

export const cancelReminder = async (reminderId: string) => post(path`/consumer/reminders/${reminderId}/cancel`);
