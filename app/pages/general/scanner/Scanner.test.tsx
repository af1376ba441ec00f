import { renderPage } from '#/components/page/pageTestUtils';
import { Navigation } from '#/platform/navigation';
import type { TextCameraProps } from '#/platform/text-recognition';

import CardScanner from './CardScanner';

let emitTexts: TextCameraProps['onTexts'];

jest.mock('#/platform/text-recognition/TextCamera', () => ({
  TextCamera: ({ onTexts }: TextCameraProps) => {
    emitTexts = onTexts;
    return null;
  },
}));

test('ignores an image that is read after the user has left the screen', async () => {
  const isOpen = jest.spyOn(Navigation, 'isOpen').mockReturnValue(true);
  const onCardScanSuccess = jest.fn();
  await renderPage(CardScanner, { onCardScanSuccess });
  const recognizeCard = () =>
    emitTexts(
      ['4111 1111 1111 1111', '09/27', 'SOFIA LUNA'].map((text) => ({ text, cornerPoints: [] })),
      { width: 1100 },
    );

  recognizeCard();
  isOpen.mockReturnValue(false);
  recognizeCard();
  expect(onCardScanSuccess).not.toHaveBeenCalled();
  isOpen.mockReturnValue(true);
  recognizeCard();
  expect(onCardScanSuccess).toHaveBeenCalledTimes(1);
});
