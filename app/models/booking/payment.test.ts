import { BaseModel } from '../base/BaseModel';
import { setFingerprintSessionId } from '../cart/fingerprintSession';
import { BookingPurchaseOrder, type PaymentMethod } from './BookingPurchaseOrder';
import { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import { BaggageAncillaryOfferTransformer } from './ancillaryOfferTransformers';
import { PurchaseOrderTransformer } from './PurchaseOrderTransformer';

const write = (paymentType: PaymentMethod, paymentInfo: object) =>
  PurchaseOrderTransformer.toAPIModel(
    new BookingPurchaseOrder({
      shoppingCartModel: BookingShoppingCartUIModel.create({ fingerprintSessionId: '' }),
      paymentType,
      paymentInfo,
      currentTotal: 10,
      currency: 'MXN',
    }),
  );

const paymentCard = { cardType: 'AMEX', cardCode: 'TP', email: 'a@b.mx', expiryDate: '2030-01' };

it.each<[PaymentMethod, object, object | undefined]>([
  [
    'CARD',
    { paymentCard },
    {
      _meta: { class: 'CreditCardPaymentRequest' },
      cardCode: 'AX',
      phone: { country: '', number: '', type: 'home' },
      securityCode: '',
      bankName: 'creditCardBank',
      paymentAmount: { currencyCode: 'MXN', total: 10 },
    },
  ],
  [
    'GIFTCARD',
    { paymentCard },
    { _meta: { class: 'UATPPaymentRequest' }, cardCode: 'TP', paymentAmount: { total: 10 } },
  ],
  [
    'CASH',
    new BaseModel({ fee: { total: 35 } }),
    { _meta: { class: 'RemotePaymentRequest' }, feeCashPayment: { fee: { total: 35 } } },
  ],
  ['UATP', { paymentCard }, undefined],
])('an order paid by %s contains the matching payment request', (type, info, payment) => {
  const order = write(type, info);
  expect(order).toMatchObject({ operation: 'BOOK', fingerprintSessionId: null, retryCount: 0 });
  const { _collection: sent = [] } = order.paymentInfo;
  expect(sent).toMatchObject(payment ? [payment] : []);
});

it('an order contains the fingerprint of the device also if that was taken after the choice of the fare', () => {
  setFingerprintSessionId('late');
  expect(write('CARD', { paymentCard })).toMatchObject({ fingerprintSessionId: 'late' });
  setFingerprintSessionId(undefined);
});

const product = (total: number) => ({ type: 'X', currency: { total, currencyCode: 'MXN' } });
it.each([
  ['the fee', { adminFee: { _collection: [product(25)] } }, 25],
  ['a light bag', { extraBagsLight: { _collection: { 1: product(30) } } }, 30],
  ['a bag', { extraBagsLight: { _collection: { 1: product(0) } } }, 40],
])('the starting price of bags is the price of %s', (_name, record, total) => {
  const bags = { _collection: { 1: product(40), 2: product(50), 4: product(60) } };
  const offer = BaggageAncillaryOfferTransformer.fromAPIModel(
    new BaseModel({ extraBags: bags, ...record }),
  );
  expect(offer.getTotal()).toBe(total);
  expect(Object.keys(offer.extraBags!.collection)).toEqual(['1', '2']);
});
