import { ExpiringMap } from '../expiringMap';
import { MINUTE } from '../network/clock';
import { ApiError } from '../server/responses';
import { cardDeclinedError, POSSIBLY_CHARGED } from './cards';

/** A bank that said nothing has found out by then that it has charged nothing. */
const UNCERTAIN_CHARGE_TIMEOUT_MS = 3 * MINUTE;

interface Order {
  answer: Promise<object>;
  /** How the answer ended, once it has. */
  outcome?: { answer: object } | { refusal: ConstructorParameters<typeof ApiError> };
  /** While nobody knows whether it was charged. */
  silentUntil?: number;
  /** Its answer tells that nothing was bought: another card can pay. */
  hasFailed?: boolean;
}

/** An order as it outlives the airline. */
export interface StoredOrder extends Required<Pick<Order, 'outcome'>> {
  cartId: string;
  endsAt: number;
  silentUntil?: number;
  hasFailed?: boolean;
}

const hasBought = (order: Order): order is Order & { outcome: { answer: object } } =>
  order.outcome !== undefined && 'answer' in order.outcome && !order.hasFailed;

/** The orders of the last day that had something to pay, by cart or by the mark of a form of the web site. */
export class OrderRepository {
  private readonly orders: ExpiringMap<Order>;

  /** Runs once an order is settled, before anybody hears of it. */
  onCompleted?: () => void;

  constructor(private readonly now: () => Date) {
    this.orders = new ExpiringMap(now);
  }

  /** Places an order. One that is sent again pays nothing again, also when the cart itself is gone. */
  async placeOnce<Answer extends object>(
    cartId: string,
    hasPayment: boolean,
    begin: () => Promise<Answer>,
  ): Promise<Answer> {
    const last = this.orders.get(cartId);
    if (last && (this.isAwaitingBank(last) || hasBought(last)))
      return last.answer as Promise<Answer>;
    const answer = begin();
    if (hasPayment) this.track(cartId, answer);
    return answer;
  }

  /** What became of the cart's last order, for who has not heard its answer. */
  describe(cartId: string) {
    const last = this.orders.get(cartId);
    if (!last) return { status: 'UNKNOWN' };
    if (!last.outcome || this.isAwaitingBank(last)) return { status: 'OPEN' };
    if ('answer' in last.outcome) return { status: 'CONFIRMED', order: last.outcome.answer };
    const refusal = last.silentUntil ? cardDeclinedError() : new ApiError(...last.outcome.refusal);
    return {
      status: 'REFUSED',
      refusal: { ...refusal.document(), responseStatus: refusal.status },
    };
  }

  /** The answer to an order that went through. */
  findConfirmation(cartId: string): object | undefined {
    const last = this.orders.get(cartId);
    return last && hasBought(last) ? last.outcome.answer : undefined;
  }

  /** Whether a bank has yet to say if it charged for the last order. */
  isPaymentUncertain(cartId: string): boolean {
    const last = this.orders.get(cartId);
    return last !== undefined && this.isAwaitingBank(last);
  }

  /** The order is about to be answered, and has bought nothing. */
  markAsFailed(cartId: string) {
    const last = this.orders.get(cartId);
    if (last) last.hasFailed = true;
  }

  /** What is ordered of a cart that was changed is another order. */
  forget(cartId: string) {
    const last = this.orders.get(cartId);
    if (last && !this.isAwaitingBank(last)) this.orders.delete(cartId);
  }

  /** Those whose bank has not answered yet charge nobody once the airline ends. */
  getCompleted(): StoredOrder[] {
    return this.orders.all().flatMap(([cartId, { value, endsAt }]) => {
      const { outcome, silentUntil, hasFailed } = value;
      return outcome ? [{ cartId, endsAt, outcome, silentUntil, hasFailed }] : [];
    });
  }

  restore({ cartId, endsAt, outcome, ...order }: StoredOrder) {
    const answer =
      'answer' in outcome
        ? Promise.resolve(outcome.answer)
        : Promise.reject(new ApiError(...outcome.refusal));
    answer.catch(() => {});
    this.orders.set(cartId, { ...order, answer, outcome }, endsAt);
  }

  private isAwaitingBank({ silentUntil = 0 }: Order): boolean {
    return this.now().getTime() < silentUntil;
  }

  track(cartId: string, answer: Promise<object>) {
    const order: Order = { answer };
    this.orders.set(cartId, order);
    answer.then(
      (settled) => {
        order.outcome = { answer: settled };
        this.onCompleted?.();
      },
      (error: unknown) => {
        if (!(error instanceof ApiError)) return;
        const { status, code, message, actionable, isFatal } = error;
        order.outcome = { refusal: [status, code, message, actionable, isFatal] };
        if (code === POSSIBLY_CHARGED)
          order.silentUntil = this.now().getTime() + UNCERTAIN_CHARGE_TIMEOUT_MS;
        this.onCompleted?.();
      },
    );
  }
}
