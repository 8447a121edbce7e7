/*
 * Builds a web link to one product in one shop and hands it to the device for sharing.
 */
import { settings, share } from '@marevo/device';

interface SharedProduct {
  productId: string;
  name: string;
  merchantId: string;
}

/** Offers a link to the product in this shop. */
export async function shareProduct({ productId, name, merchantId }: SharedProduct): Promise<void> {
  // Encoding keeps a slash or question mark inside an id from changing the path.
  const place = `store/${encodeURIComponent(merchantId)}/product/${encodeURIComponent(productId)}`;
  const link = `https://${settings.webHost}/${place}?utm_source=customer_share`;
  // A rejected share is swallowed, so the caller cannot tell it from a completed one.
  await share.text({ title: name, message: `${name}\n${link}` }).catch(() => undefined);
}
