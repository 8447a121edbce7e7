/*
 * Lists the customer's reminders and cancels one by its id, with a post to a path of its own.
 */
import { path } from '@marevo/ui/client';
import type { Reminder } from '../../records/assistant/reminder';
import { get, post } from '../call';

export const listReminders = () => get<{ reminders: Reminder[] }>('/consumer/reminders');

export const cancelReminder = async (reminderId: string) => post(path`/consumer/reminders/${reminderId}/cancel`);
