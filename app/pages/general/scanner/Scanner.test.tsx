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

test('a picture that is read after the page was left fills in nothing', async () => {
  const isOpen = jest.spyOn(Navigation, 'isOpen').mockReturnValue(true);
  const onCardScanSuccess = jest.fn();
  await renderPage(CardScanner, { onCardScanSuccess });
  const look = () =>
    emitTexts(
      ['4111 1111 1111 1111', '09/27', 'SOFIA LUNA'].map((text) => ({ text, cornerPoints: [] })),
      { width: 1100 },
    );

  look();
  isOpen.mockReturnValue(false);
  look();
  expect(onCardScanSuccess).not.toHaveBeenCalled();
  isOpen.mockReturnValue(true);
  look();
  expect(onCardScanSuccess).toHaveBeenCalledTimes(1);
});
