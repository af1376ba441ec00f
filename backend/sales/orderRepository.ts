import { ExpiringMap } from '../expiringMap';
import { MINUTE } from '../network/clock';
import { ApiError } from '../server/responses';
import { cardDeclinedError, POSSIBLY_CHARGED } from './cards';

/** After this time, an uncertain payment turns out to be declined. */
const UNCERTAIN_CHARGE_TIMEOUT_MS = 3 * MINUTE;

interface Order {
  response: Promise<object>;
  outcome?: { answer: object } | { refusal: ConstructorParameters<typeof ApiError> };
  /** Until this time, in milliseconds, the bank does not say whether it charged the card. */
  silentUntil?: number;
  /** The response reports a failed payment, so another card can pay for the cart. */
  hasFailed?: boolean;
}

export interface StoredOrder extends Required<Pick<Order, 'outcome'>> {
  cartId: string;
  endsAt: number;
  silentUntil?: number;
  hasFailed?: boolean;
}

const hasBought = (order: Order): order is Order & { outcome: { answer: object } } =>
  order.outcome !== undefined && 'answer' in order.outcome && !order.hasFailed;

/**
 * Orders of the last 24 hours that had to be paid, keyed by cart id, or by the form's id if they
 * were placed on the web site.
 */
export class OrderRepository {
  private readonly orders: ExpiringMap<Order>;

  onCompleted?: () => void;

  constructor(private readonly now: () => Date) {
    this.orders = new ExpiringMap(now);
  }

  /**
   * Places an order. If the same cart was ordered before, returns that response without charging
   * again, even if the cart no longer exists.
   */
  async placeOnce<Answer extends object>(
    cartId: string,
    hasPayment: boolean,
    begin: () => Promise<Answer>,
  ): Promise<Answer> {
    const last = this.orders.get(cartId);
    if (last && (this.isAwaitingBank(last) || hasBought(last)))
      return last.response as Promise<Answer>;
    const response = begin();
    if (hasPayment) this.trackOrder(cartId, response);
    return response;
  }

  getOrderStatus(cartId: string) {
    const last = this.orders.get(cartId);
    if (!last) return { status: 'UNKNOWN' };
    if (!last.outcome || this.isAwaitingBank(last)) return { status: 'OPEN' };
    if ('answer' in last.outcome) return { status: 'CONFIRMED', order: last.outcome.answer };
    const error = last.silentUntil ? cardDeclinedError() : new ApiError(...last.outcome.refusal);
    return {
      status: 'REFUSED',
      refusal: { ...error.toErrorDocument(), responseStatus: error.status },
    };
  }

  findConfirmation(cartId: string): object | undefined {
    const last = this.orders.get(cartId);
    return last && hasBought(last) ? last.outcome.answer : undefined;
  }

  isPaymentUncertain(cartId: string): boolean {
    const last = this.orders.get(cartId);
    return last !== undefined && this.isAwaitingBank(last);
  }

  /** Call this if an order has failed although its response is not an error. */
  markAsFailed(cartId: string) {
    const last = this.orders.get(cartId);
    if (last) last.hasFailed = true;
  }

  /**
   * Removes the last order of a cart that has changed, so that it can be ordered again. Keeps the
   * order while its payment is uncertain.
   */
  removeOrder(cartId: string) {
    const last = this.orders.get(cartId);
    if (last && !this.isAwaitingBank(last)) this.orders.delete(cartId);
  }

  /** Excludes orders that are waiting for the bank: if the server stops, they are not charged. */
  getCompleted(): StoredOrder[] {
    return this.orders.all().flatMap(([cartId, { value, endsAt }]) => {
      const { outcome, silentUntil, hasFailed } = value;
      return outcome ? [{ cartId, endsAt, outcome, silentUntil, hasFailed }] : [];
    });
  }

  restore({ cartId, endsAt, outcome, ...order }: StoredOrder) {
    const response =
      'answer' in outcome
        ? Promise.resolve(outcome.answer)
        : Promise.reject(new ApiError(...outcome.refusal));
    response.catch(() => {});
    this.orders.set(cartId, { ...order, response, outcome }, endsAt);
  }

  private isAwaitingBank({ silentUntil = 0 }: Order): boolean {
    return this.now().getTime() < silentUntil;
  }

  trackOrder(cartId: string, pendingResponse: Promise<object>) {
    const order: Order = { response: pendingResponse };
    this.orders.set(cartId, order);
    pendingResponse.then(
      (response) => {
        order.outcome = { answer: response };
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
