import { errorMessage, SessionChangedError } from '@marevo/ui';
import { waitingWrites } from '@marevo/ui/client';
import { ActionStore, afterPause, arrivedAnyway, inTurn, mayBeUnread, perOwner } from '@marevo/ui/writes';
import type { QueryClient } from '@tanstack/react-query';
import { listStockLists, setListItem } from '../api/calls/stockLists';
import { getAuthToken } from '../api/clientSession';
import type { ShopOrderPreparation, StockList, StockListItem } from '../records/StockList';
import { refreshStockLists } from './refreshStockLists';

/** The place of the question for new orders. */
export const PREPARATION = 'preparation';

/** Time for further taps on a stepper: they go out as one change. */
const PAUSE_MS = 400;

interface ListWrite<Answer> {
  /** Where a failure is told: the id of a line or of a list, or the name of a card. */
  place: string;
  call: () => Promise<Answer>;
  /** Whether it was done, by the lists as they are after a lost answer. */
  isDone?: (lists: readonly StockList[]) => boolean;
  /** Without the answer where that was lost. */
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
  /** By the line's id, until it is answered: each tap counts at once. */
  wanted: Readonly<Record<string, WantedQuantity>>;
  /** By place: what is sent next says nothing of an earlier refusal elsewhere. */
  failures: Readonly<Record<string, { at: number; text: string }>>;
  /** What became of the shop orders that were asked for last, until its buyer has left it. */
  prepared?: ShopOrderPreparation;
}

/**
 * Changes the cart and the lists: one write at a time for all of them, and the lists are read again after each. It belongs to
 * the open shop: whoever opens the cart again goes on from what was tapped there, and reads what was refused meanwhile.
 */
class StockListWork extends ActionStore<StockListView> {
  /** What a cart in front has told of. Its orders may be sent by now: a cart that is opened anew leaves them out. */
  private told?: ShopOrderPreparation;

  constructor(
    private readonly queries: QueryClient,
    private readonly token: string,
  ) {
    super({ wanted: {}, failures: {} });
  }

  /** Except for those at the given places, and for what nobody can have read yet. */
  forgetFailures = (unread: readonly string[]) => {
    const kept = Object.entries(this.view.failures).filter(
      ([place, { at }]) => unread.includes(place) || mayBeUnread(at),
    );
    this.show({ failures: Object.fromEntries(kept) });
  };

  /** What a page had to say when its user had left it: the cart does. */
  tell = (place: string, text: string): void =>
    this.show({ failures: { ...this.view.failures, [place]: { at: Date.now(), text } } });

  notePrepared = (prepared?: ShopOrderPreparation): void => this.show({ prepared });

  getTold = () => this.told;

  noteTold = (prepared?: ShopOrderPreparation): void => {
    this.told = prepared;
  };

  /** For a tap. Dropped while another write runs. */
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

  /** Whoever leaves the cart taps no further: what waits takes its turn without the pause. */
  protected override onHidden(): void {
    this.notePrepared();
    for (const id of Object.keys(this.view.wanted)) this.sendInTurn(id);
  }

  private sendInTurn(id: string): void {
    void inTurn(this, () => this.send(id));
  }

  /** The session ends: nothing waits for its turn any more. */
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
    // Tapped again meanwhile: that goes out after its own pause.
    if (isDone && newest?.to !== quantity) return;
    newest?.dropPause();
    if (Object.keys(others).length === 0) waitingWrites.delete(this.sendAll);
    this.show({ wanted: others });
  }

  /** Answers whether it is done. */
  private async perform<Answer>({ place, call, isDone, onDone, changedText }: ListWrite<Answer>): Promise<boolean> {
    const { [place]: _, ...failures } = this.view.failures;
    this.show({ failures });
    // Read for each write: the answer also tells the phone that the connection is back.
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
    // An older list would say that no order was made.
    void (place === PREPARATION ? this.queries.resetQueries(orders) : this.queries.invalidateQueries(orders));
    await refreshStockLists(this.queries);
    return !isRefused;
  }

  /** The server has taken it; what that costs, only the next read tells. */
  private noteQuantity(id: string, quantity: number): void {
    const note = (item: StockListItem) => (item.item_id === id ? { ...item, quantity, line_total: null } : item);
    this.queries.setQueriesData<{ lists: StockList[] }>(
      { queryKey: ['wholesale-shopping-lists'] },
      (data) => data && { lists: data.lists.map((list) => ({ ...list, items: list.items.map(note) })) },
    );
  }
}

/** Where it is told what became of the goods of an earlier order. */
export const copyPlace = (orderId: string) => `copy ${orderId}`;

/** The work on the lists of the business for which this session was opened. */
export const stockListWork = perOwner((queries: QueryClient, token) => new StockListWork(queries, token));
