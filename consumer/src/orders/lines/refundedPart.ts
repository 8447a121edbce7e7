/**
 * The part that a refund is for, if an order has several. Refunds don't say so: the amount tells, if only one part
 * costs as much.
 */
export function refundedPart<Part extends { line_subtotal?: string }>(
  amount: string,
  parts: readonly Part[],
): Part | undefined {
  const [part, ...others] = parts.filter(({ line_subtotal }) => Number(line_subtotal) === Number(amount));
  return parts.length > 1 && others.length === 0 ? part : undefined;
}
