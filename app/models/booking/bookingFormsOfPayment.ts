import type { BaseModel } from '../base/BaseModel';
import { FORMS_OF_PAYMENT_CLASSES } from '../cart/paymentClasses';
import {
  getFromApiModel,
  getTransformedArrayFromApiModel,
  getTransformedCollectionFromApiModel,
  readFields,
  createReader,
} from './apiRecords';
import { type BookingCurrencyValue, CurrencyValueTransformer } from './moneyTransformers';

export interface Installment {
  numberOfMonths?: number;
  ancillaryCode?: string;
  installmentFee?: BookingCurrencyValue | null;
}

export interface FormOfPayment {
  type: string | null;
  cardType?: string | null;
  cardCode?: string | null;
  bankName?: string | null;
  installments?: readonly Installment[];
  minimumInstallmentAmount?: number | null;
  establishments?: readonly string[] | null;
  /**
   * Contains a `fee` with `total` and `totalTax`. An order that is paid in cash sends it back to
   * the server.
   */
  cashFeeCharge?: BaseModel | null;
  apiKey?: string | null;
  url?: string | null;
}

export interface BookingFormsOfPayment {
  cybersourceOrgId: string | null;
  collection: readonly FormOfPayment[];
}

type Fields = Omit<FormOfPayment, 'type'>;

export const InstallmentTransformer = {
  fromAPIModel: ({
    numberOfMonths,
    ancillaryCode,
    installmentFee,
  }: Installment = {}): Installment => ({
    numberOfMonths,
    ancillaryCode,
    installmentFee: CurrencyValueTransformer.fromNotRavlinAPIModel(installmentFee),
  }),
};

export const CreditCardFormOfPaymentTransformer = {
  fromAPIModel: createReader((record): Fields => ({
    ...readFields<Fields>(record, ['cardType', 'cardCode', 'minimumInstallmentAmount', 'bankName']),
    installments: getTransformedArrayFromApiModel(record, 'installments', InstallmentTransformer),
  })),
};

export const GiftCardFormOfPaymentTransformer = {
  fromAPIModel: createReader((record) => readFields<Fields>(record, ['cardType'])),
};

export const RemoteFormOfPaymentTransformer = {
  fromAPIModel: createReader((record): Fields => ({
    ...readFields<Fields>(record, ['establishments']),
    cashFeeCharge: getFromApiModel<BaseModel>(record, 'feeCashPayment'),
  })),
};

export const VisaCheckoutFormOfPaymentTransformer = {
  fromAPIModel: createReader((record) => readFields<Fields>(record, ['apiKey', 'url'])),
};

export const PayPalFormOfPaymentTransformer = { fromAPIModel: (): Fields => ({}) };
export const MasterpassFormOfPaymentTransformer = { fromAPIModel: (): Fields => ({}) };

const transformers: Readonly<
  Record<string, { fromAPIModel: (record: BaseModel) => Fields } | undefined>
> = {
  [FORMS_OF_PAYMENT_CLASSES.CREDIT_CARD]: CreditCardFormOfPaymentTransformer,
  [FORMS_OF_PAYMENT_CLASSES.PAYPAL]: PayPalFormOfPaymentTransformer,
  [FORMS_OF_PAYMENT_CLASSES.GIFT_CARD]: GiftCardFormOfPaymentTransformer,
  [FORMS_OF_PAYMENT_CLASSES.REMOTE]: RemoteFormOfPaymentTransformer,
  [FORMS_OF_PAYMENT_CLASSES.VISA_CHECKOUT]: VisaCheckoutFormOfPaymentTransformer,
  [FORMS_OF_PAYMENT_CLASSES.MASTERPASS]: MasterpassFormOfPaymentTransformer,
};

export const FormOfPaymentCollection = {
  fromAPIModel: createReader((record): BookingFormsOfPayment => ({
    cybersourceOrgId: getFromApiModel(record, 'cybersourceOrgId'),
    collection: getTransformedCollectionFromApiModel(record, {
      fromAPIModel: createReader((item): FormOfPayment => {
        const type = item.className() ?? null;
        return { type, ...transformers[type ?? '']?.fromAPIModel(item) };
      }),
    }),
  })),
};
