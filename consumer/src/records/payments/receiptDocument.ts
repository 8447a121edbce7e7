/** A PDF file as the server sends it. */
export interface ReceiptDocument {
  filename: string;
  base64: string;
}

const SHORTEST = 16;
/** A file of nine million bytes. */
const LONGEST = 12_000_000;
/** "%PDF-", with which every such file begins. */
const PDF_START = 'JVBERi0';
/** To look for one letter that does not belong takes no memory; to match millions of letters as a whole may take too much. */
const NO_BASE64 = /[^A-Za-z\d+/=]|=(?!=?$)/;

/** Whether it may be written to the phone: a PDF file, under a name that leads nowhere else. */
export function isReceiptDocument(document: unknown): document is ReceiptDocument {
  const { filename, base64 } = (document ?? {}) as Partial<Record<keyof ReceiptDocument, unknown>>;
  return typeof filename === 'string' && /^[a-z\d-]{1,80}\.pdf$/.test(filename) && isPdf(base64);
}

function isPdf(base64: unknown): boolean {
  if (typeof base64 !== 'string' || base64.length < SHORTEST || base64.length > LONGEST) return false;
  return base64.length % 4 === 0 && base64.startsWith(PDF_START) && !NO_BASE64.test(base64);
}
