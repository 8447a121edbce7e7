interface Device {
  deviceLabel?: string | null;
  platform?: string | null;
}

/** What is known of a device, such as "Chrome · Windows 11"; else an empty text. */
export const deviceText = ({ deviceLabel, platform }: Device) => [deviceLabel, platform].filter(Boolean).join(' · ');
