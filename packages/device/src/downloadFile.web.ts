export function downloadFile(name: string, content: Blob): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(content);
  link.download = name;
  link.click();
  // Chromium reads the content after the click.
  setTimeout(() => URL.revokeObjectURL(link.href), 10_000);
}
