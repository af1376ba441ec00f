import type { BaseModel } from '../base/BaseModel';
import { CurrencyValueUIModel, type CurrencyValue } from '../base/CurrencyValueUIModel';
import { AddressUIModel, type AddressRecord } from './AddressUIModel';
import { AirlineCardTypes, PAYMENT_SUMMARY_CLASSES } from './paymentClasses';

export interface InstallmentsRecord {
  numberOfMonths?: number;
  ancillaryCode?: string;
  installmentFee?: CurrencyValue | null;
}

export class CreditCardInstallmentsUIModel {
  readonly numberOfMonths?: number;
  readonly ancillaryCode?: string;
  readonly installmentFee?: CurrencyValue | null;

  constructor(value: number | InstallmentsRecord) {
    const record = typeof value === 'number' ? { numberOfMonths: value } : value;
    this.numberOfMonths = record.numberOfMonths;
    this.ancillaryCode = record.ancillaryCode;
    this.installmentFee = record.installmentFee;
  }
}

export interface CashReference {
  establishments?: string;
  referenceNumber: string;
}

export interface PaymentSummaryRecord {
  PAYMENT_METHOD?: string;
  bankName?: string;
  billingAddress?: AddressRecord;
  cardCode?: string;
  cardHolderName?: string;
  cardType?: string;
  installments?: InstallmentsRecord | null;
  maskedCcNumber?: string;
  maskedCardCode?: string;
  monthlyAmount?: unknown;
  paymentAmount?: CurrencyValue | BaseModel;
  transactionId?: string;
  transactionTime?: string;
  referenceNumbers?: readonly CashReference[];
  expirationDate?: string;
  paymentInstrument?: { lastFourDigits?: string; paymentType?: { cardBrand?: string } };
}

/** The cast is safe here: only gift cards and travel credits have a `BaseModel` as amount. */
const toAmount = (amount: PaymentSummaryRecord['paymentAmount']) =>
  new CurrencyValueUIModel(amount as CurrencyValue | undefined);

export class CreditCardPaymentSummaryUIModel {
  readonly bankName?: string;
  readonly billingAddress: AddressUIModel;
  readonly cardHolderName?: string;
  readonly cardType?: string;
  readonly class = PAYMENT_SUMMARY_CLASSES.CREDIT_CARD;
  readonly installments: CreditCardInstallmentsUIModel | null;
  readonly maskedCcNumber?: string;
  readonly monthlyAmount?: unknown;
  readonly paymentAmount: CurrencyValueUIModel;
  readonly transactionTime?: string;

  constructor(record: PaymentSummaryRecord) {
    const { installments } = record;
    this.bankName = record.bankName;
    this.billingAddress = new AddressUIModel(record.billingAddress ?? {});
    this.cardHolderName = record.cardHolderName;
    this.cardType = record.cardType;
    this.installments = installments ? new CreditCardInstallmentsUIModel(installments) : null;
    this.maskedCcNumber = record.maskedCcNumber;
    this.monthlyAmount = record.monthlyAmount;
    this.paymentAmount = toAmount(record.paymentAmount);
    this.transactionTime = record.transactionTime;
  }
}

export class MCOPaymentSummaryUIModel {
  readonly cardType = AirlineCardTypes.MCO;
  readonly cardCode?: string;
  readonly class = PAYMENT_SUMMARY_CLASSES.MCO;
  readonly paymentAmount?: CurrencyValue | BaseModel;

  constructor({ cardCode, paymentAmount }: PaymentSummaryRecord) {
    this.cardCode = cardCode;
    this.paymentAmount = paymentAmount;
  }
}

export class UATPPaymentSummaryUIModel {
  readonly cardType = AirlineCardTypes.UATP;
  readonly cardCode?: string;
  readonly class = PAYMENT_SUMMARY_CLASSES.UATP;
  readonly paymentAmount?: CurrencyValue | BaseModel;
  readonly maskedCcNumber?: string;

  constructor({ cardCode, paymentAmount, maskedCardCode }: PaymentSummaryRecord) {
    this.cardCode = cardCode;
    this.paymentAmount = paymentAmount;
    this.maskedCcNumber = maskedCardCode;
  }
}

export class PaypalPaymentSummaryUIModel {
  readonly class = PAYMENT_SUMMARY_CLASSES.PAYPAL;
  readonly transactionId?: string;
  readonly paymentAmount: CurrencyValueUIModel;

  constructor({ transactionId, paymentAmount }: PaymentSummaryRecord) {
    this.transactionId = transactionId;
    this.paymentAmount = toAmount(paymentAmount);
  }
}

type OtherPayment = { readonly class?: undefined };

export type PaymentSummary =
  | CreditCardPaymentSummaryUIModel
  | MCOPaymentSummaryUIModel
  | UATPPaymentSummaryUIModel
  | PaypalPaymentSummaryUIModel
  | OtherPayment;

export function createPaymentSummary(record: PaymentSummaryRecord): PaymentSummary {
  switch (record.PAYMENT_METHOD) {
    case PAYMENT_SUMMARY_CLASSES.CREDIT_CARD:
      return new CreditCardPaymentSummaryUIModel(record);
    case PAYMENT_SUMMARY_CLASSES.MCO:
      return new MCOPaymentSummaryUIModel(record);
    case PAYMENT_SUMMARY_CLASSES.UATP:
      return new UATPPaymentSummaryUIModel(record);
    case PAYMENT_SUMMARY_CLASSES.PAYPAL:
      return new PaypalPaymentSummaryUIModel(record);
    default:
      return {};
  }
}
