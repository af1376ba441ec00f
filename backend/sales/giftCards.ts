import { getOwnValue } from '../jsonRecords';
import { ApiError } from '../server/responses';

type Amounts = Readonly<Record<string, number>>;

export const GIFT_CARDS: Amounts = {
  '100356000010123': 60_000,
  '108012345678903': 12_000,
  '100356000020007': 500,
  '100356000000000': 0,
};

/** Original value of each voucher, in pesos. Only the web site accepts vouchers. */
export const VOUCHERS: Amounts = { '5280000012345': 20_000, '5280000020006': 300 };

const KINDS = {
  UATP: { balances: GIFT_CARDS, name: 'gift card', unknown: '500104', tooLittle: '500105' },
  MCO: {
    balances: VOUCHERS,
    name: 'voucher',
    unknown: 'VOUCHER_UNKNOWN',
    tooLittle: 'VOUCHER_SPENT',
  },
} as const;

export interface GiftPayment {
  kind: keyof typeof KINDS;
  number: string;
  pesos: number;
}

export class GiftCardLedger {
  readonly spent = new Map<string, number>();

  redeem({ kind, number, pesos }: GiftPayment) {
    const { balances, name, unknown, tooLittle } = KINDS[kind];
    const amount = getOwnValue(balances, number);
    if (amount === undefined) throw new ApiError(400, unknown, `There is no such ${name}.`, 'FIX');
    const spent = (this.spent.get(number) ?? 0) + pesos;
    if (spent > amount)
      throw new ApiError(402, tooLittle, `The ${name} has too little left.`, 'FIX');
    this.spent.set(number, spent);
  }
}
