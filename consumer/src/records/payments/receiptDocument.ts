/** A PDF file as the server sends it. */
export interface ReceiptDocument {
  filename: string;
  base64: string;
}

const SHORTEST = 16;
/** The length of base64 text for a file of nine million bytes. */
const LONGEST = 12_000_000;
/** "%PDF-" in base64: every PDF file begins with it. */
const PDF_START = 'JVBERi0';
/** Finds one letter that is no base64. Matching all of the text instead could take too much memory for a large file. */
const NO_BASE64 = /[^A-Za-z\d+/=]|=(?!=?$)/;

/** Whether the phone may save this file: it is a PDF, and its name leads to no other folder. */
export function isReceiptDocument(document: unknown): document is ReceiptDocument {
  const { filename, base64 } = (document ?? {}) as Partial<Record<keyof ReceiptDocument, unknown>>;
  return typeof filename === 'string' && /^[a-z\d-]{1,80}\.pdf$/.test(filename) && isPdf(base64);
}

function isPdf(base64: unknown): boolean {
  if (typeof base64 !== 'string' || base64.length < SHORTEST || base64.length > LONGEST) return false;
  return base64.length % 4 === 0 && base64.startsWith(PDF_START) && !NO_BASE64.test(base64);
}
