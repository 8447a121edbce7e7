import { share } from '@marevo/device';
import { asItCame } from '@marevo/ui/client';

/** Offers the value to the phone's other apps, as a JSON file of this name. */
export const downloadJson = (name: string, value: unknown): Promise<void> =>
  share.file({ name, mimeType: 'application/json', text: JSON.stringify(value, asItCame, 2) });
