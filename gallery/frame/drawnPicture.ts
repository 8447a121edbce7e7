/** A picture as a data address, for pages that must not depend on a server. */
export function drawnPicture({ width, height, color }: { width: number; height: number; color: string }): string {
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 4 4" preserveAspectRatio="none">
    <rect width="4" height="4" fill="${color}"/><circle cx="2" cy="2" r="1.2" fill="#F7F5F0"/></svg>`;
  return `data:image/svg+xml,${encodeURIComponent(drawing)}`;
}
