import { act, fireEvent, screen } from '@testing-library/react-native';
import { TurboModuleRegistry } from 'react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { savePhoto } from '#/platform/photos';
import texts from '#/static/texts/en';

import { CashInstructions } from './CashInstructions';

jest.mock('#/platform/photos');

const payment = {
  pnrCode: 'HELDAA',
  payUntil: '2026-03-02T10:00:00Z',
  total: 1035,
  currencyCode: 'MXN',
  references: [{ shops: 'Tienda Luna, Super Sol', number: '18214665457' }],
};

test('the references are exported as an image after the layout, and saving them fails after a timeout', async () => {
  const toDataURL = jest.fn();
  Object.assign(TurboModuleRegistry.getEnforcing('RNSVGSvgViewModule'), { toDataURL });
  jest.mocked(savePhoto).mockResolvedValue(true);
  await renderPage(CashInstructions, { pnrCode: 'HELDAA', payment });
  const save = () => fireEvent.press(screen.getByText(texts.NATIVE_BOOKING_CONFIRMATION_CASH_SAVE));
  const layOut = () =>
    fireEvent(screen.UNSAFE_getAllByProps({ 'aria-hidden': true }).at(-1)!, 'layout');

  save();
  expect(toDataURL).not.toHaveBeenCalled();
  layOut();
  const [, size, onImage] = toDataURL.mock.lastCall;
  expect(size).toEqual({ width: 1080, height: expect.any(Number) });
  await act(async () => onImage('UElDVFVSRQ=='));
  expect(savePhoto).toHaveBeenCalledWith(expect.objectContaining({ base64: 'UElDVFVSRQ==' }));
  expect(screen.getByText(texts.NATIVE_BOOKING_CONFIRMATION_CASH_SAVED)).toBeOnTheScreen();

  jest.useFakeTimers();
  save();
  layOut();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  jest.useRealTimers();
  expect(screen.getByText(texts.NATIVE_BOOKING_CONFIRMATION_CASH_FAILED)).toBeOnTheScreen();
  expect(savePhoto).toHaveBeenCalledTimes(1);
});
