import { CartCurrencyValueTransformer } from '#/models/trips/transformers/CurrencyValueTransformer';
import { readFields } from '#/models/trips/transformers/readFields';
import type { BaseModel } from '../base/BaseModel';
import type { CurrencyValue } from '../base/CurrencyValueUIModel';
import { AddressTransformer } from './AddressUIModel';
import { PAYMENT_SUMMARY_CLASSES } from './paymentClasses';
import type { CashReference, InstallmentsRecord, PaymentSummaryRecord } from './paymentSummaries';

const getPaymentClass = (record: BaseModel): string | undefined =>
  record.requireRecord('_meta').get<string>('class');

const readAmount = (record: BaseModel, path: string): CurrencyValue | undefined => {
  const amount = record.record(path);
  return amount && CartCurrencyValueTransformer.fromAPIModel(amount);
};

export const CreditCardInstallmentsTransformer = {
  fromAPIModel: (record: BaseModel): InstallmentsRecord => ({
    ancillaryCode: record.get<string>('ancillaryCode'),
    installmentFee: readAmount(record, 'installmentFee') ?? null,
    numberOfMonths: record.get<number>('numberOfMonths'),
  }),
};

export const CreditCardPaymentSummaryTransformer = {
  fromAPIModel: (record: BaseModel): PaymentSummaryRecord => {
    const billingAddress = record.record('billingAddress');
    const installments = record.record('installments');
    return {
      ...readFields<PaymentSummaryRecord>(record, [
        'bankName',
        'cardHolderName',
        'cardType',
        'maskedCcNumber',
        'monthlyAmount',
        'transactionTime',
      ]),
      PAYMENT_METHOD: getPaymentClass(record),
      billingAddress: billingAddress ? AddressTransformer.fromAPIModel(billingAddress) : {},
      installments: installments
        ? CreditCardInstallmentsTransformer.fromAPIModel(installments)
        : {},
      paymentAmount: readAmount(record, 'paymentAmount') ?? {},
    };
  },
};

export const MCOPaymentSummaryTransformer = {
  fromAPIModel: (record: BaseModel): PaymentSummaryRecord => ({
    PAYMENT_METHOD: getPaymentClass(record),
    cardCode: record.get<string>('cardCode'),
    paymentAmount: record.record('paymentAmount'),
  }),
};

export const UATPPaymentSummaryTransformer = {
  fromAPIModel: (record: BaseModel): PaymentSummaryRecord => ({
    PAYMENT_METHOD: getPaymentClass(record),
    cardCode: record.get<string>('cardCode'),
    maskedCardCode: record.get<string>('maskedCardCode'),
    paymentAmount: record.record('paymentAmount'),
  }),
};

export const PaypalPaymentSummaryTransformer = {
  fromAPIModel: (record: BaseModel): PaymentSummaryRecord => ({
    PAYMENT_METHOD: getPaymentClass(record),
    transactionId: record.get<string>('transactionId'),
    paymentAmount: readAmount(record, 'paymentAmount') ?? {},
  }),
};

export const RemotePaymentSummaryTransformer = {
  fromAPIModel: (record: BaseModel): PaymentSummaryRecord => ({
    PAYMENT_METHOD: getPaymentClass(record),
    referenceNumbers: record.get<CashReference[]>('referenceNumbers'),
    expirationDate: record.get<string>('expirationDate'),
  }),
};

export const VisaCheckoutConsumerTransformer = {
  fromAPIModel: (record: BaseModel) => ({
    userFirstName: record.get<string>('userFirstName'),
    userLastName: record.get<string>('userLastName'),
    userId: record.get<string>('userId'),
  }),
};

export const CardExpirationDateTransformer = {
  fromAPIModel: (record: BaseModel) => ({
    month: record.get<string | number>('month'),
    year: record.get<string | number>('year'),
  }),
};

export const CardPaymentTypeTransformer = {
  fromAPIModel: (record: BaseModel) => ({
    cardBrand: record.get<string>('cardBrand'),
    cardType: record.get<string>('cardType'),
  }),
};

interface CardArt {
  baseImageFileName?: string;
  height?: number;
  width?: number;
}

export const VisaCheckoutPaymentInstrumentTransformer = {
  fromAPIModel: (record: BaseModel) => {
    const cardArts = record.get<CardArt[]>('cardArts');
    return {
      lastFourDigits: record.get<string>('lastFourDigits'),
      nameOnCard: record.get<string>('nameOnCard'),
      expirationDate: CardExpirationDateTransformer.fromAPIModel(
        record.requireRecord('expirationDate'),
      ),
      paymentType: CardPaymentTypeTransformer.fromAPIModel(record.requireRecord('paymentType')),
      ...(cardArts && {
        cardArts: cardArts.map(({ baseImageFileName, height, width }) => ({
          baseImageFileName,
          height,
          width,
        })),
      }),
    };
  },
};

export const ShippingAddressTransformer = {
  fromAPIModel: (record: BaseModel) => ({
    line1: record.get<string>('line1'),
    city: record.get<string>('city'),
    postalCode: record.get<string>('postalCode'),
    countryCode: record.get<string>('countryCode'),
  }),
};

export const VisaCheckoutPaymentResponseTransformer = {
  fromAPIModel: (record: BaseModel) => {
    const shippingAddress = record.record('shippingAddress');
    return {
      PAYMENT_METHOD: getPaymentClass(record),
      class: getPaymentClass(record),
      consumer: VisaCheckoutConsumerTransformer.fromAPIModel(record.requireRecord('consumer')),
      paymentInstrument: VisaCheckoutPaymentInstrumentTransformer.fromAPIModel(
        record.requireRecord('paymentInstrument'),
      ),
      ...(shippingAddress && {
        shippingAddress: ShippingAddressTransformer.fromAPIModel(shippingAddress),
      }),
    };
  },
};

type Readers = Readonly<Record<string, (record: BaseModel) => PaymentSummaryRecord>>;

const CHECKIN_READERS: Readers = {
  [PAYMENT_SUMMARY_CLASSES.CREDIT_CARD]: CreditCardPaymentSummaryTransformer.fromAPIModel,
  [PAYMENT_SUMMARY_CLASSES.MCO]: MCOPaymentSummaryTransformer.fromAPIModel,
  [PAYMENT_SUMMARY_CLASSES.UATP]: UATPPaymentSummaryTransformer.fromAPIModel,
};

const MANAGE_READERS: Readers = {
  ...CHECKIN_READERS,
  [PAYMENT_SUMMARY_CLASSES.PAYPAL]: PaypalPaymentSummaryTransformer.fromAPIModel,
  [PAYMENT_SUMMARY_CLASSES.REMOTE]: RemotePaymentSummaryTransformer.fromAPIModel,
  [PAYMENT_SUMMARY_CLASSES.VISA_CHECKOUT]: VisaCheckoutPaymentResponseTransformer.fromAPIModel,
};

const readSummaries = (readers: Readers, summaries?: BaseModel): PaymentSummaryRecord[] =>
  (summaries?.collection() ?? []).flatMap((summary) => {
    const read = readers[getPaymentClass(summary) ?? ''];
    return read ? [read(summary)] : [];
  });

export const readCheckinPaymentSummaries = (summaries?: BaseModel) =>
  readSummaries(CHECKIN_READERS, summaries);

export const PaymentSummaryCollectionTransformer = {
  fromAPIModel: (summaries?: BaseModel) => readSummaries(MANAGE_READERS, summaries),
};

/** A list of attempts counts as failed only if all of them have failed. */
export function findFailedPayment(response: BaseModel): { type?: string } | undefined {
  const isFailed = (entry: BaseModel) => entry.className() === PAYMENT_SUMMARY_CLASSES.FAILED;
  const summary = response.record('paymentSummary');
  const attempts = summary?.collection() ?? [];
  const failed = summary && isFailed(summary) ? summary : attempts.every(isFailed) && attempts[0];
  return failed ? { type: failed.get<string>('type') } : undefined;
}
