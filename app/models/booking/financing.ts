import { FORMS_OF_PAYMENT_CLASSES } from '../cart/paymentClasses';
import { CardTypes } from '../forms/cards';
import type { BookingFormsOfPayment, FormOfPayment, Installment } from './bookingFormsOfPayment';

const CARD_TYPES_WITH_INSTALLMENTS: readonly unknown[] = [
  CardTypes.VISA,
  CardTypes.MASTER,
  CardTypes.AMEX,
  CardTypes.CARNET,
];

/** Paying everything at once. */
export const SINGLE_PAYMENT: Installment = { numberOfMonths: 1, installmentFee: { total: 0 } };

const getFormsOfPayment = (
  forms: BookingFormsOfPayment | undefined,
  cardType: string | undefined,
): readonly FormOfPayment[] =>
  CARD_TYPES_WITH_INSTALLMENTS.includes(cardType)
    ? (forms?.collection ?? []).filter((form) => form.cardType === cardType)
    : [];

/** The banks whose cards of this type can be paid by the month. */
export const getBanks = (forms: BookingFormsOfPayment | undefined, cardType?: string): string[] => [
  ...new Set(getFormsOfPayment(forms, cardType).flatMap(({ bankName }) => bankName || [])),
];

/** Paying at once, and the plans of the bank. Without a bank, those that the card's brand has by itself. */
export const getInstallments = (
  forms: BookingFormsOfPayment | undefined,
  cardType?: string,
  bank?: string,
): Installment[] => [
  SINGLE_PAYMENT,
  ...getFormsOfPayment(forms, cardType)
    .filter(({ bankName }) => (bankName || undefined) === bank?.trim())
    .flatMap(({ installments }) => installments ?? []),
];

/** The shops that take cash, and what that costs, if anything; nothing where the airline takes none. */
export const getCashFormOfPayment = (forms: BookingFormsOfPayment | undefined) =>
  forms?.collection.findLast(({ type }) => type === FORMS_OF_PAYMENT_CLASSES.REMOTE);
