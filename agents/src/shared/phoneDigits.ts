/** What two ways to write a phone number share: its last nine digits. */
export const phoneDigits = (phone?: string | null) => (phone ?? '').replace(/\D/g, '').slice(-9);
