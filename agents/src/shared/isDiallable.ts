/** Whether a phone can dial the number as it stands: 9 to 13 digits, perhaps with a "+" before them. */
export const isDiallable = (phone: string) => /^\+?\d{9,13}$/.test(phone);
