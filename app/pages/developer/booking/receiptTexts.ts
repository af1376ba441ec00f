/*
 * Turns the values of a receipt into display text.
 */
import { type DateInput, toDate } from '#/config/dates';

/**
 * One star for each hidden digit, four at most: 16 digits give four stars, 5 give one, and 4 or
 * fewer are shown whole.
 */
export const formatCard = (cardNumber: string): string =>
  '*'.repeat(Math.min(4, Math.max(0, cardNumber.length - 4))) + cardNumber.slice(-4);

export const formatDate = (date: DateInput): string => toDate(date).format('DD MMM, YYYY');

interface BillingAddress {
  street: string;
  city: string;
  state: string;
}

export const formatBillingAddress = ({ street, city, state }: BillingAddress): string =>
  [street, city, state].join('\n');
