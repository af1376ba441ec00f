import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import { cartRecord, readCart, travelerRecord } from '#/models/cart/cartFixtures';
import texts from '#/static/texts/en';
import { PriorityBoardingModal, type PriorityBoardingSegment, setPriorityBoarding } from '.';

const createSegment = (
  segmentCode: string,
  state: Partial<PriorityBoardingSegment> = {},
): PriorityBoardingSegment => ({
  segmentCode,
  departure: segmentCode.slice(0, 3),
  arrival: segmentCode.slice(4, 7),
  operatingCarrier: 'QV',
  fareFamily: 'BASIC',
  isEnableCarrier: true,
  isPaid: false,
  isCheck: false,
  total: 149.1,
  totalTax: 0,
  currencyCode: 'MXN',
  payerCount: 2,
  ...state,
});

test('"all flights" selects only those that can be bought, and a failed save keeps the selection', async () => {
  const onContinue = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  const onClose = jest.fn();
  await renderPage(PriorityBoardingModal, {
    isVisible: true,
    segments: [
      createSegment('MEX_CUN'),
      createSegment('CUN_MEX'),
      createSegment('MEX_MIA', { isPaid: true }),
      createSegment('MIA_JFK', { isEnableCarrier: false, operatingCarrier: 'DL' }),
    ],
    onClose,
    onContinue,
  });
  fireEvent.press(screen.getByText(texts.NATIVE_MYB_ANCILLARIES_PRI_ADD_ALL_SEGMENTS));
  screen.getByText(/596\.40 MXN/);
  fireEvent.press(screen.getByText('CUN → MEX'));
  screen.getByText(/298\.20 MXN/);
  fireEvent.press(screen.getByText('MEX → MIA'));
  screen.getByText(/298\.20 MXN/);

  const pressContinue = () =>
    act(async () => fireEvent.press(screen.getByText(texts.NATIVE_BUTTON_CONTINUE)));
  await pressContinue();
  expect(onClose).not.toHaveBeenCalled();
  await pressContinue();
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(
    onContinue.mock.lastCall[0].map(({ isCheck }: PriorityBoardingSegment) => isCheck),
  ).toEqual([true, false, false, false]);
});

test.each([
  ['its fare includes it', { fareFamily: 'DAZAVI' }, 'Your QV Plus fare includes it', true],
  ['each seat includes it', { payerCount: 0 }, 'You already have it on this flight', true],
  ['the airline has no price for it', {}, 'Not available', false],
])('a flight cannot be selected if %s', async (_reason, state, note, isIncluded) => {
  const segments = [createSegment('MEX_CUN', { isEnableCarrier: false, ...state })];
  await renderPage(PriorityBoardingModal, { isVisible: true, segments });
  expect(screen.getByText(note)).toBeOnTheScreen();
  expect(screen.queryByText('Included') !== null).toBe(isIncluded);
});

test('every traveler of the cart gets priority boarding on the selected flights only', () => {
  const cart = readCart(cartRecord([travelerRecord(0, [0]), travelerRecord(1, [0])]));
  const product = new AncillaryUIModel({
    type: 'PRI',
    currency: { total: 149.1 },
    _ravlinJSON: {},
  });
  const listPriorityFlights = (currentCart: typeof cart) =>
    currentCart.getTravelerArray().map((traveler) =>
      traveler
        .getAncillaries()
        .filter((item) => item.getType() === 'PRI' && Number(item.quantity) > 0)
        .map((item) => item.segmentCode),
    );
  const outbound = createSegment('MEX_CUN', { isCheck: true });
  const inbound = createSegment('CUN_MEX', { isCheck: true });
  const cartWithBoth = setPriorityBoarding(cart, product, [outbound, inbound]);
  expect(listPriorityFlights(cartWithBoth)).toEqual([
    ['MEX_CUN', 'CUN_MEX'],
    ['MEX_CUN', 'CUN_MEX'],
  ]);
  const outboundOnly = [outbound, { ...inbound, isCheck: false }];
  expect(listPriorityFlights(setPriorityBoarding(cartWithBoth, product, outboundOnly))).toEqual([
    ['MEX_CUN'],
    ['MEX_CUN'],
  ]);
});
