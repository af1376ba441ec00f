/*
 * Turns the payment methods that the API offers into models and tells which payment types are
 * available. The transformer drops entries of an unknown class and copies the rest into flat
 * records. The collection then creates one model per record, chosen by `PAYMENT_METHOD`. Each
 * model keeps only the fields of its method, and its `class` feeds the list of payment options.
 */
import type { BaseModel } from '../base/BaseModel';
import { FORMS_OF_PAYMENT_CLASSES, PAYMENT_TYPES, type PaymentType } from './paymentClasses';
import { CreditCardInstallmentsUIModel, type InstallmentsRecord } from './paymentSummaries';

/** Contains the fields of all payment methods. `PAYMENT_METHOD` says which one it is. */
interface FormOfPaymentRecord {
  PAYMENT_METHOD?: string;
  cardCode?: string;
  cardType?: string;
  bankName?: string;
  installments?: readonly InstallmentsRecord[];
  establishments?: unknown;
  apiKey?: string;
  url?: string;
}

export class CreditCardFormOfPaymentUIModel {
  /**
   * Comes from `PAYMENT_TYPES`, while the `PAYMENT_METHOD` of a record is one of
   * `FORMS_OF_PAYMENT_CLASSES`. Do not compare one with the other.
   */
  readonly class = PAYMENT_TYPES.CREDIT;
  readonly cardCode?: string;
  readonly cardType?: string;
  readonly bankName?: string;
  /** The bank's installment plans. The first one is to pay everything at once. */
  readonly installments?: CreditCardInstallmentsUIModel[];
  readonly hasInstallmentsPlan: boolean;

  constructor({ cardCode, cardType, bankName, installments }: FormOfPaymentRecord) {
    this.cardCode = cardCode;
    this.cardType = cardType;
    if (bankName) this.bankName = bankName;
    if (installments) {
      // The leading 1 is the plan to pay at once. Two plans of the bank give three entries, and an
      // empty list still gives this one.
      this.installments = [1, ...installments].map(
        (plan) => new CreditCardInstallmentsUIModel(plan),
      );
    }
    // Needs both a bank name and a list. A list without a bank still fills `installments`, but the
    // flag stays false.
    this.hasInstallmentsPlan = Boolean(bankName && installments);
  }
}

export class PayPalFormOfPaymentUIModel {
  readonly class = PAYMENT_TYPES.PAYPAL;
}

export class RemoteFormOfPaymentUIModel {
  readonly class = PAYMENT_TYPES.REMOTE;
  readonly establishments?: unknown;

  constructor({ establishments }: FormOfPaymentRecord) {
    this.establishments = establishments;
  }
}

export class GiftCardFormOfPaymentUIModel {
  readonly class = PAYMENT_TYPES.GIFT_CARD;
  readonly cardType?: string;

  constructor({ cardType }: FormOfPaymentRecord) {
    this.cardType = cardType;
  }
}

export class VisaCheckoutFormOfPaymentUIModel {
  readonly apiKey?: string;
  readonly url?: string;
  readonly class = PAYMENT_TYPES.VISA_CHECKOUT;

  constructor({ apiKey, url }: FormOfPaymentRecord) {
    this.apiKey = apiKey;
    this.url = url;
  }
}

/**
 * Declares both fields as undefined, so that `class` can be read from each member of the union
 * without a check.
 */
type OtherFormOfPayment = { readonly class?: undefined; readonly cardType?: undefined };

type FormOfPayment =
  | CreditCardFormOfPaymentUIModel
  | PayPalFormOfPaymentUIModel
  | RemoteFormOfPaymentUIModel
  | GiftCardFormOfPaymentUIModel
  | VisaCheckoutFormOfPaymentUIModel
  | OtherFormOfPayment;

function createFormOfPayment(record: FormOfPaymentRecord): FormOfPayment {
  switch (record.PAYMENT_METHOD) {
    case FORMS_OF_PAYMENT_CLASSES.CREDIT_CARD:
      return new CreditCardFormOfPaymentUIModel(record);
    case FORMS_OF_PAYMENT_CLASSES.PAYPAL:
      return new PayPalFormOfPaymentUIModel();
    case FORMS_OF_PAYMENT_CLASSES.REMOTE:
      return new RemoteFormOfPaymentUIModel(record);
    case FORMS_OF_PAYMENT_CLASSES.GIFT_CARD:
      return new GiftCardFormOfPaymentUIModel(record);
    case FORMS_OF_PAYMENT_CLASSES.VISA_CHECKOUT:
      return new VisaCheckoutFormOfPaymentUIModel(record);
    // An unknown method gives an empty form instead of an error. It counts in `length` but adds no
    // payment option.
    default:
      return {};
  }
}

export class FormOfPaymentCollectionUIModel {
  readonly formsOfPayment: readonly FormOfPayment[];

  /**
   * Both defaults together allow a call without arguments, which gives an empty collection.
   */
  constructor({ formsOfPayment = [] }: { formsOfPayment?: readonly FormOfPaymentRecord[] } = {}) {
    this.formsOfPayment = formsOfPayment.map(createFormOfPayment);
  }

  get length(): number {
    return this.formsOfPayment.length;
  }

  /** Returns the card code of the first form with this card type, whatever its bank. */
  getCardCodeByCardTypeAndBank(cardType?: string, _bankName?: string): string | undefined {
    // The `in` test is needed because PayPal, remote and Visa Checkout forms have no card type. A
    // gift card has one but no card code, so a match on it returns undefined.
    const form = this.formsOfPayment.find(
      (entry) => 'cardType' in entry && entry.cardType === cardType,
    );
    return form && 'cardCode' in form ? form.cardCode : undefined;
  }

  getAvailablePaymentOptions(): PaymentType[] {
    // The set keeps the order of first appearance and drops repeats: two credit cards and PayPal
    // give two options. The filter removes the undefined class of unknown methods.
    const options = this.formsOfPayment.map((form) => form.class);
    return [...new Set(options)].filter((option) => option !== undefined);
  }
}

/**
 * A new method needs an entry here and a case in `createFormOfPayment`, or the transformer drops
 * it. The type includes undefined so that `includes` accepts an entry without a class.
 */
const KNOWN_CLASSES: readonly (string | undefined)[] = [
  FORMS_OF_PAYMENT_CLASSES.CREDIT_CARD,
  FORMS_OF_PAYMENT_CLASSES.PAYPAL,
  FORMS_OF_PAYMENT_CLASSES.GIFT_CARD,
  FORMS_OF_PAYMENT_CLASSES.REMOTE,
  FORMS_OF_PAYMENT_CLASSES.VISA_CHECKOUT,
];

/** The API sends installment plans as a list, or as a record with a list. */
const readPlans = (record: BaseModel): InstallmentsRecord[] | undefined => {
  const plans = record.get<InstallmentsRecord[] | BaseModel>('installments');
  // Keeps "no plans sent" apart from an empty list: undefined leaves `installments` unset in the
  // credit card model, while an empty list yields the single payment.
  if (!plans) return undefined;
  return Array.isArray(plans) ? plans : (plans.toJson<InstallmentsRecord[]>() ?? []);
};

export const CartFormOfPaymentCollectionTransformer = {
  // Copies the same fields for each method, and those that an entry lacks are undefined. An empty
  // bank name also becomes undefined, so it does not count as a bank.
  fromAPIModel: (response: BaseModel): { formsOfPayment: FormOfPaymentRecord[] } => ({
    formsOfPayment: response
      .collection()
      .filter((form) => KNOWN_CLASSES.includes(form.requireRecord('_meta').get<string>('class')))
      .map((form) => ({
        PAYMENT_METHOD: form.className(),
        cardCode: form.get<string>('cardCode'),
        cardType: form.get<string>('cardType'),
        bankName: form.get<string>('bankName') || undefined,
        installments: readPlans(form),
        establishments: form.get('establishments'),
        apiKey: form.get<string>('apiKey'),
        url: form.get<string>('url'),
      })),
  }),
};
