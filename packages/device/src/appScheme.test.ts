import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { appScheme } from './appScheme';

it('is the scheme that the phone hands to this app', () => {
  const { expo } = JSON.parse(readFileSync(join(__dirname, '../../../agents/app.json'), 'utf8'));
  expect(appScheme).toBe(expo.scheme);
});
