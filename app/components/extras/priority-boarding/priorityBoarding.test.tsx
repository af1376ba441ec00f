import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import { cartRecord, readCart, travelerRecord } from '#/models/cart/cart.fixture';
import say from '#/static/texts/en';
import { PriorityBoardingModal, type PriorityBoardingSegment, setPriorityBoarding } from '.';

const segment = (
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

test('all flights are those that can be bought, and a refused save keeps the choice', async () => {
  const onContinue = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  const onClose = jest.fn();
  await renderPage(PriorityBoardingModal, {
    isVisible: true,
    segments: [
      segment('MEX_CUN'),
      segment('CUN_MEX'),
      segment('MEX_MIA', { isPaid: true }),
      segment('MIA_JFK', { isEnableCarrier: false, operatingCarrier: 'DL' }),
    ],
    onClose,
    onContinue,
  });
  fireEvent.press(screen.getByText(say.NATIVE_MYB_ANCILLARIES_PRI_ADD_ALL_SEGMENTS));
  screen.getByText(/596\.40 MXN/);
  fireEvent.press(screen.getByText('CUN → MEX'));
  screen.getByText(/298\.20 MXN/);
  fireEvent.press(screen.getByText('MEX → MIA'));
  screen.getByText(/298\.20 MXN/);

  const goOn = () => act(async () => fireEvent.press(screen.getByText(say.NATIVE_BUTTON_CONTINUE)));
  await goOn();
  expect(onClose).not.toHaveBeenCalled();
  await goOn();
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(
    onContinue.mock.lastCall[0].map(({ isCheck }: PriorityBoardingSegment) => isCheck),
  ).toEqual([true, false, false, false]);
});

test('everybody of the cart gets what was chosen, flight by flight', () => {
  const cart = readCart(cartRecord([travelerRecord(0, [0]), travelerRecord(1, [0])]));
  const product = new AncillaryUIModel({
    type: 'PRI',
    currency: { total: 149.1 },
    _ravlinJSON: {},
  });
  const held = (next: typeof cart) =>
    next.getTravelerArray().map((traveler) =>
      traveler
        .getAncillaries()
        .filter((item) => item.getType() === 'PRI' && Number(item.quantity) > 0)
        .map((item) => item.segmentCode),
    );
  const out = segment('MEX_CUN', { isCheck: true });
  const back = segment('CUN_MEX', { isCheck: true });
  const chosen = setPriorityBoarding(cart, product, [out, back]);
  expect(held(chosen)).toEqual([
    ['MEX_CUN', 'CUN_MEX'],
    ['MEX_CUN', 'CUN_MEX'],
  ]);
  const one = [out, { ...back, isCheck: false }];
  expect(held(setPriorityBoarding(chosen, product, one))).toEqual([['MEX_CUN'], ['MEX_CUN']]);
});
