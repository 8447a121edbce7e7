/** The address that the web builds call. Each page's calls are led from here into the test's own world. */
export const BUILT_IN_API = (process.env.EXPO_PUBLIC_API_ADDRESS || 'http://127.0.0.1:4010').replace(/\/$/, '');

interface Match {
  method?: string;
  /** The path without query; `*` stands for any text. */
  path?: string;
  /** How many calls are hit; 1 when not given. */
  times?: number;
}

export interface ArrivedRequest {
  method: string;
  path: string;
  headers: Record<string, string>;
  body: unknown;
  status: number;
}

/** One test's own platform API, and its levers. */
export class World {
  private constructor(
    readonly url: string,
    private readonly levers: string,
  ) {}

  static async open(situation: string): Promise<World> {
    const api = process.env.API_URL;
    const { id, url } = await call(`${api}/sandbox/worlds`, 'POST', { situation });
    return new World(url, `${api}/sandbox/worlds/${id}`);
  }

  close = () => call(this.levers, 'DELETE');

  /** The work is done, but its answer never arrives. */
  loseAnswer = (match: Match) => this.pull('lose-answer', match);
  keepSilent = (match: Match) => this.pull('no-answer', match);
  answerLate = (match: Match & { ms: number }) => this.pull('late-answer', match);
  refuse = (match: Match & { status: number; body?: unknown }) => this.pull('refuse', match);
  /** From now on the server answers null for each empty list; otherwise it leaves them out. */
  writeNull = () => this.pull('write-empty-lists', { as: 'null' });
  heal = () => call(`${this.levers}/answer-levers`, 'DELETE');

  skipTime = (seconds: number) => this.pull('skip-time', { seconds });
  /** Ends the agent's time with customers this many seconds from now. */
  endContext = (seconds: number) => this.pull('end-context', { seconds });
  decideApplication = (verdict: { decision: 'APPROVE' | 'RETURN' | 'REJECT'; note?: string }) =>
    this.pull('decide-application', verdict);
  /** The office decides on the newest partner application that waits. */
  decidePartnerApplication = (verdict: { decision: 'APPROVE' | 'RETURN' | 'REJECT'; note?: string }) =>
    this.pull('decide-partner-application', verdict);
  /** The applicant saves this on another phone. */
  changePartnerApplication = (data: Record<string, unknown>) => this.pull('change-partner-application', { data });
  /** Somebody on the other side, such as "Marevo Support", writes in the newest chat with them. */
  writeMessage = (message: { from: string; text: string }) => this.pull('write-message', message);
  /** The other side answers the newest offer for a vehicle or property, or the named one. */
  answerOffer = (answer: { offer?: string; action?: string; amount?: number } = {}) =>
    this.pull('answer-offer', answer);
  /** The other side answers the newest visit, or the named one. */
  answerVisit = (answer: { visit?: string; state?: string; startsAt?: string } = {}) =>
    this.pull('answer-visit', answer);
  /** The waiting payment of an order fails, or if none waits, its next one. */
  failPayment = (number: string) => this.pull('fail-payment', { number });
  /** The provider never says what became of the payment that the newest order waits for, or of its next one. */
  leavePaymentUnclear = () => this.pull('leave-payment-unclear', {});
  /** The payment of a vehicle or property goes through, or ends in this state. */
  settleDealPayment = (outcome: { deal: string; state?: string }) => this.pull('settle-deal-payment', outcome);
  /** Marevo accepts the check of a sale that waits, or decides as given. */
  reviewDealCheck = (review: { deal: string; step?: string; state?: string; note?: string }) =>
    this.pull('review-deal-check', review);
  /** Marevo agrees to the newest vehicle or property that waits for its review. */
  reviewListing = () => this.pull('review-listing', {});
  /** The professional names a price for the newest open enquiry. */
  sendQuotation = (quotation: { amount?: number; note?: string } = {}) => this.pull('send-quotation', quotation);
  /** The professional moves the newest booking on, such as to "COMPLETED". */
  moveBooking = (state = 'ACCEPTED') => this.pull('move-booking', { state });
  /** Marevo approves the newest application of a professional. */
  reviewProfessional = () => this.pull('review-professional', {});
  restrictMessaging = () => this.pull('restrict-messaging', {});
  /**
   * News of an order, such as `{ number: 'MRV-104231', state: 'COMPLETE' }`; with `shop`, only of what this shop sends.
   */
  updateOrder = (news: { number: string; shop?: string; state?: string; payment?: string }) =>
    this.pull('update-order', news);

  /** The newest order goes on to its next state, one of food to its next stage. */
  advanceOrder = () => this.pull('advance-order', {});

  /** The newest return goes on to its next state, or to the named one. */
  advanceReturn = (state?: string) => this.pull('advance-return', { state });

  /** The payment of a seller's fee goes through. */
  settleSaleFee = () => this.pull('settle-sale-fee', {});

  /** A restaurant's dish, such as "rolex", gets another price or runs out. */
  changeDish = (news: { id: string; price?: number; soldOut?: boolean }) => this.pull('change-dish', news);
  /** A shop asks another price for an offer, such as "sugar-1-kg--kasozi". */
  changePrice = (news: { offer: string; price: number }) => this.pull('change-price', news);
  /** From now on each record with the values of `where`, in answers to calls of `path`, also holds these `fields`. */
  fillRecords = (more: { path: string; where: object; fields: object }) => this.pull('fill-records', more);
  /** The first customer's cart holds only this from now on: how many of each offer. */
  fillCart = (goods: Record<string, number>) => this.pull('fill-cart', { goods });

  /** The shop accepts the newest purchase order, or refuses it for this reason. */
  answerPurchaseOrder = (refuse?: string) => this.pull('answer-purchase-order', { refuse });
  /** The payment of the newest purchase order goes through, or fails. */
  settlePurchasePayment = (outcome: { failed?: boolean } = {}) => this.pull('settle-purchase-payment', outcome);
  /** The newest paid purchase order goes on to its next state, or to the named one, such as "AT_PUDO". */
  advancePurchaseOrder = (lifecycle?: string) => this.pull('advance-purchase-order', { lifecycle });
  /** A shop changes a wholesale offer, such as "bulk-sugar-1-kg--kasozi". */
  changeWholesaleOffer = (news: { offer: string; price?: number; stock?: number }) =>
    this.pull('change-wholesale-offer', news);

  /** The side whose turn it is answers the newest price request with this price for one of each. */
  quotePrice = (price: number) => this.pull('quote-price', { price });

  /** The shop of somebody in this world gets this many more products: "Phone cover no. 1" and on. */
  fillStore = (products: number) => this.pull('fill-store', { products });

  /** Marevo decides whether a shop may sell wholesale. "NONE": the shop has never asked, as older ones. */
  decideWholesaleSelling = (status = 'ACTIVE') => this.pull('decide-wholesale-selling', { status });

  /** What the server holds, as the API answers it to the world's first person. */
  async holds<Answer>(path: string): Promise<Answer> {
    const { token } = await this.signIn();
    return call(this.url + path, 'GET', undefined, token);
  }

  /** Signs in without the way through Google: the person with this address, or the world's first one. */
  signIn = (email?: string) => this.pull('sign-in', { email });

  /** The calls that arrived, oldest first. */
  async requests({ method, path = '*' }: Match = {}): Promise<ArrivedRequest[]> {
    const all: ArrivedRequest[] = await call(`${this.levers}/requests`, 'GET');
    const wanted = new RegExp(
      `^${path
        .split('*')
        .map((part) => part.replace(/[.+?^${}()|[\]\\]/g, '\\$&'))
        .join('.*')}$`,
    );
    return all.filter((one) => wanted.test(one.path) && (!method || one.method === method));
  }

  /** The newest code that was "sent" by mail or SMS. */
  async newestCode(): Promise<string> {
    const codes: { code: string }[] = await call(`${this.levers}/codes`, 'GET');
    const newest = codes[0];
    if (!newest) throw new Error('No code was sent.');
    return newest.code;
  }

  private pull = (lever: string, body: unknown) => call(`${this.levers}/${lever}`, 'POST', body);
}

async function call(address: string, method: string, body?: unknown, token = '') {
  const response = await fetch(address, {
    method,
    headers: {
      ...(token && { authorization: `Bearer ${token}` }),
      ...(body !== undefined && { 'content-type': 'application/json' }),
    },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  const text = await response.text();
  if (!response.ok) throw new Error(`${method} ${address}: ${response.status} ${text}`);
  return text ? JSON.parse(text) : undefined;
}
