import { Refusal } from '../server/answers';

/** The gift cards that the airline has given out, with what is on them in pesos. */
export const GIFT_CARDS: Readonly<Record<string, number>> = {
  '100356000010123': 60_000,
  '108012345678903': 12_000,
  '100356000020007': 500,
  '100356000000000': 0,
};

const unknown = () => new Refusal(400, '500104', 'There is no gift card with this number.', 'FIX');
const tooLittle = () =>
  new Refusal(402, '500105', 'The gift card has too little left for this.', 'FIX');

/** What was paid with each gift card. */
export class GiftCardBook {
  readonly spent = new Map<string, number>();

  /** Pays with a card, or refuses and takes nothing. */
  take(number: string, pesos: number) {
    const amount = GIFT_CARDS[number];
    if (amount === undefined) throw unknown();
    const spent = (this.spent.get(number) ?? 0) + pesos;
    if (spent > amount) throw tooLittle();
    this.spent.set(number, spent);
  }
}
