import { share } from '@marevo/device';
import { downloadJson } from '../../shared/downloadJson';

const LONGEST_NAME = 80;

/** Parts of the name may come from other people, such as the number of an order. */
function exportName(about: string, ending: 'csv' | 'json'): string {
  const name = `marevo-development-${about}`.toLowerCase().replace(/[^a-z\d]+/g, '-');
  return `${name.slice(0, LONGEST_NAME).replace(/-$/, '')}.${ending}`;
}

export const saveCsv = (about: string, csv: string): Promise<void> =>
  share.file({ name: exportName(about, 'csv'), mimeType: 'text/csv', text: csv });

export const saveJson = (about: string, records: object): Promise<void> =>
  downloadJson(exportName(about, 'json'), records);
