import { errorMessage, SessionChangedError } from '@marevo/ui';
import { waitingWrites } from '@marevo/ui/client';
import { ActionStore, afterPause, arrivedAnyway, inTurn, mayBeUnread, perOwner } from '@marevo/ui/writes';
import type { QueryClient } from '@tanstack/react-query';
import { listStockLists, setListItem } from '../api/calls/stockLists';
import { getAuthToken } from '../api/clientSession';
import type { ShopOrderPreparation, StockList, StockListItem } from '../records/StockList';
import { refreshStockLists } from './refreshStockLists';

/** The `place` of the question whether to prepare the shop orders. */
export const PREPARATION = 'preparation';

/** Time for further taps on a stepper: they go out as one change. */
const PAUSE_MS = 400;

interface ListWrite<Answer> {
  /** Where a failure is told: the id of a line or of a list, or the name of a card. */
  place: string;
  call: () => Promise<Answer>;
  /** After a lost answer: whether the lists, read again, show that the write was done. */
  isDone?: (lists: readonly StockList[]) => boolean;
  /** Called once the write is done; without the answer if that was lost. */
  onDone: (answer?: Answer) => void;
  /** Said when the client serves somebody else by now. */
  changedText?: string;
}

interface WantedQuantity {
  listId: string;
  offerId: string;
  /** What the buyer saw, or what was sent before. The server refuses the change when the list holds another quantity. */
  from: number;
  to: number;
  dropPause: () => void;
}

interface StockListView {
  /** Names the place of the write on its way. */
  running?: string;
  /** Chosen quantities that the server has not confirmed yet, by the line's id. They are shown at once. */
  wanted: Readonly<Record<string, WantedQuantity>>;
  /** By place, so that the next write doesn't hide a refusal elsewhere. */
  failures: Readonly<Record<string, { at: number; text: string }>>;
  /** What became of the shop orders that were prepared last, until the buyer leaves the cart. */
  prepared?: ShopOrderPreparation;
}

/**
 * Changes the cart and the lists: one write at a time for all of them, and the lists are read again after each. It
 * outlives the page: a buyer who opens the cart again finds the quantities that they chose, and reads what was refused
 * meanwhile.
 */
class StockListWork extends ActionStore<StockListView> {
  /**
   * The shop orders that a cart in front has shown. The buyer may have sent them since, so a cart that is opened anew
   * leaves them out.
   */
  private told?: ShopOrderPreparation;

  constructor(
    private readonly queries: QueryClient,
    private readonly token: string,
  ) {
    super({ wanted: {}, failures: {} });
  }

  /** Forgets all failures but those at the given places, and those that nobody can have read yet. */
  forgetFailures = (unread: readonly string[]) => {
    const kept = Object.entries(this.view.failures).filter(
      ([place, { at }]) => unread.includes(place) || mayBeUnread(at),
    );
    this.show({ failures: Object.fromEntries(kept) });
  };

  /** Shows a message in the cart, also for a page that its user has already left. */
  tell = (place: string, text: string): void =>
    this.show({ failures: { ...this.view.failures, [place]: { at: Date.now(), text } } });

  notePrepared = (prepared?: ShopOrderPreparation): void => this.show({ prepared });

  getTold = () => this.told;

  noteTold = (prepared?: ShopOrderPreparation): void => {
    this.told = prepared;
  };

  /** Sends the write of a tap. A tap while another write runs does nothing. */
  write = <Answer>(write: ListWrite<Answer>): void =>
    void this.run(write.place, () => inTurn(this, () => this.perform(write)));

  choose = ({ list_id }: StockList, { item_id: id, wholesale_offer_id, quantity }: StockListItem, to: number): void => {
    const before = this.view.wanted[id];
    before?.dropPause();
    const dropPause = afterPause(() => this.sendInTurn(id), PAUSE_MS);
    const change = { listId: list_id, offerId: wholesale_offer_id, from: before?.from ?? quantity, to, dropPause };
    waitingWrites.add(this.sendAll);
    this.show({ wanted: { ...this.view.wanted, [id]: change } });
  };

  /** A buyer who leaves the cart taps no further: the waiting quantities are sent in turn, but without the pause. */
  protected override onHidden(): void {
    this.notePrepared();
    for (const id of Object.keys(this.view.wanted)) this.sendInTurn(id);
  }

  private sendInTurn(id: string): void {
    void inTurn(this, () => this.send(id));
  }

  /** Called when the session ends: sends the waiting quantities at once, and no longer in turn. */
  private sendAll = (): void => {
    for (const [id, { from, to }] of Object.entries(this.view.wanted)) if (from !== to) void this.send(id);
  };

  private async send(id: string): Promise<void> {
    const change = this.view.wanted[id];
    if (!change) return;
    const { listId, offerId, from, to: quantity, dropPause } = change;
    dropPause();
    this.show({ wanted: { ...this.view.wanted, [id]: { ...change, from: quantity } } });
    const isDone =
      from === quantity ||
      (await this.perform({
        place: id,
        call: () => setListItem(listId, { wholesale_offer_id: offerId, quantity, expected_quantity: from }),
        isDone: (lists) =>
          lists.some(({ items }) => items.some((one) => one.item_id === id && one.quantity === quantity)),
        onDone: () => this.noteQuantity(id, quantity),
      }));
    const { [id]: newest, ...others } = this.view.wanted;
    // The buyer has tapped again meanwhile: the new quantity goes out after its own pause.
    if (isDone && newest?.to !== quantity) return;
    newest?.dropPause();
    if (Object.keys(others).length === 0) waitingWrites.delete(this.sendAll);
    this.show({ wanted: others });
  }

  /** Returns whether the write is done. */
  private async perform<Answer>({ place, call, isDone, onDone, changedText }: ListWrite<Answer>): Promise<boolean> {
    const { [place]: _, ...failures } = this.view.failures;
    this.show({ failures });
    // Reads the lists even without `isDone`: the answer tells the phone that the connection is back.
    const findDone = async () => {
      const { lists } = await listStockLists();
      return !!isDone?.(lists);
    };
    let isRefused = false;
    try {
      if (this.token !== getAuthToken()) {
        throw new SessionChangedError(changedText ?? 'Your sign-in changed. Open the cart again.');
      }
      const answer = await call().catch(async (error) => void (await arrivedAnyway(error, findDone)));
      onDone(answer ?? undefined);
    } catch (error) {
      isRefused = true;
      this.tell(place, errorMessage(error, 'Something went wrong'));
    }
    const orders = { queryKey: ['my-pos'] };
    // Once orders were prepared, the old list of orders goes at once: it would say that none was made.
    void (place === PREPARATION ? this.queries.resetQueries(orders) : this.queries.invalidateQueries(orders));
    await refreshStockLists(this.queries);
    return !isRefused;
  }

  /** Shows the quantity that the server has taken. Only the next read tells what it costs. */
  private noteQuantity(id: string, quantity: number): void {
    const note = (item: StockListItem) => (item.item_id === id ? { ...item, quantity, line_total: null } : item);
    this.queries.setQueriesData<{ lists: StockList[] }>(
      { queryKey: ['wholesale-shopping-lists'] },
      (data) => data && { lists: data.lists.map((list) => ({ ...list, items: list.items.map(note) })) },
    );
  }
}

/** The `place` for putting the goods of an earlier order into the cart. */
export const copyPlace = (orderId: string) => `copy ${orderId}`;

/** The work on the lists of the business for which this session was opened. */
export const stockListWork = perOwner((queries: QueryClient, token) => new StockListWork(queries, token));
