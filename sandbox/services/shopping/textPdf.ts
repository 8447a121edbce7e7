/** A small PDF file with these lines, as Base64. It knows only plain letters, and "-" for every dash. */
export function textPdf(lines: string[]): string {
  // Brackets enclose a PDF string, so those in the text get a backslash: "(a)" becomes "\(a\)".
  const text = lines.map((line) => `(${line.replace(/[–—]/g, '-').replace(/[\\()]/g, '\\$&')}) Tj T*`).join('\n');
  const content = `BT /F1 12 Tf 18 TL 48 780 Td\n${text}\nET`;
  // Object numbers are positions here plus one, and references such as "2 0 R" rely on this order.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let file = '%PDF-1.4\n';
  // Lengths in characters serve as byte offsets because the output is latin1, one byte for each
  // character.
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  // The table follows the objects directly, so the length of the file so far is where it starts.
  const end = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(`${file}xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}${end}`, 'latin1').toString(
    'base64',
  );
}
