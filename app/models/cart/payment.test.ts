import { BaseModel } from '../base/BaseModel';
import { cartRecord, money, readCart, getSegmentCode, travelerRecord } from './cartFixtures';
import { CartPurchaseOrderTransformer } from './CartPurchaseOrderTransformer';
import {
  CartFormOfPaymentCollectionTransformer,
  FormOfPaymentCollectionUIModel,
} from './formsOfPayment';
import { PurchaseOrderUIModel, type PaymentInfo } from './PurchaseOrderUIModel';
import { readCheckInConfirmation, readManageConfirmation } from './readConfirmation';

const cart = readCart(
  cartRecord([], { _meta: { cartId: 'C 1', total: { currency: money(120.5) } } }),
);
const card = { cardType: 'VISA', cardNumber: '4111111111111111', cvc: '123', addressZip: '0 1-2' };

const order = (paymentInfo?: PaymentInfo) =>
  new PurchaseOrderUIModel({ shoppingCartModel: cart, paymentInfo, travelersCode: 'A1_C0' });

describe('PurchaseOrderUIModel', () => {
  it('pays with a new card', () => {
    const purchaseOrder = order({ paymentType: 'CREDIT', creditCardInfo: card });
    const [request] =
      CartPurchaseOrderTransformer.toAPIModel(purchaseOrder).paymentInfo._collection;
    expect(request).toMatchObject({
      _meta: { class: 'CreditCardPaymentRequest' },
      ccNumber: card.cardNumber,
      billingAddress: { zipCode: '012' },
      paymentAmount: { currencyCode: 'MXN', total: 120.5 },
      phone: { country: '', number: '', type: 'mobile' },
    });
    expect(purchaseOrder).toMatchObject({ isSavedCC: 'Card Not Saved', cardName: 'VISA' });
  });

  it('orders without payment when nothing is due', () => {
    const body = CartPurchaseOrderTransformer.toAPIModel(order());
    expect(body.paymentInfo._collection).toEqual([]);
    expect(body).not.toHaveProperty('pnr');
  });

  it('encodes the 3-D Secure redirect URL and leaves unknown parameters empty', () => {
    expect(order()['3DSRedirectURL']).toMatch(
      /\/payment\/3ds\?cart=C%201&itinerary=&travelers=A1_C0&3ds-success=true$/,
    );
  });

  it('includes no card numbers in its error message', () => {
    const info = { paymentType: 'SHELLS', creditCardInfo: card } as unknown as PaymentInfo;
    expect(() => order(info)).toThrow(/^Unrecognized payment information: SHELLS$/);
  });
});

describe('the confirmation of a payment', () => {
  const seat = (seatClass: string) => ({
    _meta: { class: 'TicketedSegmentChoice' },
    segmentCode: getSegmentCode(0),
    seat: { _meta: { class: seatClass }, code: '1A' },
  });
  const createResponse = (seatClass: string, overrides: object = {}) =>
    new BaseModel({
      transactionId: 'T1',
      checkedInCart: cartRecord([
        travelerRecord(0, [0], {
          ancillaries: null,
          segmentChoices: { _collection: [seat(seatClass)] },
        }),
      ]),
      checkedInLeg: { segments: { legType: 'NON-STOP', _collection: [] } },
      paymentSummary: {
        _collection: [
          {
            _meta: { class: 'CreditCardPaymentSummary' },
            maskedCcNumber: 'XXXXXXXXXXXX1111',
            paymentAmount: money(120.5),
          },
        ],
      },
      ...overrides,
    });

  it('shows what was bought and how it was paid', () => {
    const confirmation = readCheckInConfirmation(createResponse('SeatChoice'));
    expect(confirmation.paymentFailed).toBe(false);
    expect(confirmation.paymentSummary).toMatchObject([{ paymentAmount: { total: 120.5 } }]);
    expect(confirmation.cart.travelerInfo.get(0)?.getAllSeats()[0]!.seatChoice?.code).toBe('1A');
  });

  it('stays paid when a part of the response cannot be parsed', () => {
    const confirmation = readCheckInConfirmation(createResponse('SeatOfTomorrow'));
    expect(confirmation).toMatchObject({
      paymentFailed: false,
      transactionId: 'T1',
      cart: { id: 'C1' },
    });
    expect(confirmation.paymentSummary).toMatchObject([{ paymentAmount: { total: 120.5 } }]);
  });

  it.each([readCheckInConfirmation, readManageConfirmation])(
    'throws for an empty response, so that the payment counts neither as paid nor as declined',
    (read) => {
      expect(() => read(new BaseModel({}))).toThrow('checkedInCart');
    },
  );

  it.each([
    ['the summary itself', { _meta: { class: 'FailedPaymentSummary' }, type: 'DECLINED' }],
    [
      'one of its items',
      { _collection: [{ _meta: { class: 'FailedPaymentSummary' }, type: 'DECLINED' }] },
    ],
  ])('is no payment when %s reports a failure', (_, paymentSummary) => {
    const failed = { paymentFailed: true, paymentFailedType: 'DECLINED', paymentSummary: [] };
    expect(readCheckInConfirmation(createResponse('SeatChoice', { paymentSummary }))).toMatchObject(
      failed,
    );
    const manageResponse = createResponse('SeatChoice', {
      paymentSummary,
      cartConfirmation: cartRecord([]),
      legConfirmation: { _collection: [] },
    });
    expect(readManageConfirmation(manageResponse)).toMatchObject(failed);
  });

  it('is a payment when an attempt succeeds after one that failed', () => {
    const attempts = ['FailedPaymentSummary', 'CreditCardPaymentSummary'];
    const paymentSummary = { _collection: attempts.map((name) => ({ _meta: { class: name } })) };
    const confirmation = readCheckInConfirmation(createResponse('SeatChoice', { paymentSummary }));
    expect(confirmation.paymentFailed).toBe(false);
    expect(confirmation.paymentSummary).toHaveLength(1);
  });
});

describe('the forms of payment of a cart', () => {
  it('offers only supported methods, and installments only with their bank', () => {
    const visa = { _meta: { class: 'CreditCardFormOfPayment' }, cardType: 'VISA' };
    const plans = [{ numberOfMonths: 3 }, { numberOfMonths: 6 }];
    const forms = new FormOfPaymentCollectionUIModel(
      CartFormOfPaymentCollectionTransformer.fromAPIModel(
        new BaseModel({
          _collection: [
            { ...visa, cardCode: 'VI', installments: plans },
            { ...visa, cardCode: 'VB', installments: plans, bankName: 'Banco' },
            { _meta: { class: 'MasterpassFormOfPayment' } },
            { _meta: { class: 'GiftCardFormOfPayment' }, cardType: 'UATP' },
          ],
        }),
      ),
    );
    expect(forms.getAvailablePaymentOptions()).toEqual(['CREDIT', 'GIFT_CARD']);
    expect(forms.getCardCodeByCardTypeAndBank('VISA', 'Banco')).toBe('VI');
    expect(forms.formsOfPayment).toMatchObject([
      { hasInstallmentsPlan: false, installments: [{ numberOfMonths: 1 }, plans[0], plans[1]] },
      { hasInstallmentsPlan: true },
      {},
    ]);
  });
});
