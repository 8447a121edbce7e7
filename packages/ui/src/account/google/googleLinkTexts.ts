import type { AlertTone } from '../../controls/cards/InlineAlert';

export interface GoogleLinkMessage {
  tone: Extract<AlertTone, 'success' | 'info' | 'alert'>;
  text: string;
}

/** @public */
export const GOOGLE_LINK_REQUIRED = (destination: string): string =>
  `${destination} is already a Marevo account. Enter the code we sent there to open it with Google from now on.`;

export const linkedMessage = (destination?: string | null): GoogleLinkMessage => ({
  tone: 'success',
  text: destination
    ? `Google account ${destination} linked. You can now continue with Google.`
    : 'Google account linked.',
});

export const LINK_CANCELLED: GoogleLinkMessage = { tone: 'info', text: 'Linking was cancelled. Nothing changed.' };

export const LINK_EXPIRED: GoogleLinkMessage = {
  tone: 'alert',
  text: 'Linking took too long and was not finished. Tap Link Google account to start again.',
};
