import { FORMS_OF_PAYMENT_CLASSES } from '../cart/paymentClasses';
import { CardTypes } from '../forms/cards';
import type { BookingFormsOfPayment, FormOfPayment, Installment } from './bookingFormsOfPayment';

const CARD_TYPES_WITH_INSTALLMENTS: readonly unknown[] = [
  CardTypes.VISA,
  CardTypes.MASTER,
  CardTypes.AMEX,
  CardTypes.CARNET,
];

export const SINGLE_PAYMENT: Installment = { numberOfMonths: 1, installmentFee: { total: 0 } };

const getFormsOfPayment = (
  forms: BookingFormsOfPayment | undefined,
  cardType: string | undefined,
): readonly FormOfPayment[] =>
  CARD_TYPES_WITH_INSTALLMENTS.includes(cardType)
    ? (forms?.collection ?? []).filter((form) => form.cardType === cardType)
    : [];

export const getBanks = (forms: BookingFormsOfPayment | undefined, cardType?: string): string[] => [
  ...new Set(getFormsOfPayment(forms, cardType).flatMap(({ bankName }) => bankName || [])),
];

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

export const getCashFormOfPayment = (forms: BookingFormsOfPayment | undefined) =>
  forms?.collection.findLast(({ type }) => type === FORMS_OF_PAYMENT_CLASSES.REMOTE);
