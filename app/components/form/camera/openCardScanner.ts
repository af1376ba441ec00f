/*
 * Opens the card scanner as a modal once camera access is granted. The promise settles when the
 * permission question is dealt with, not when a card is read; the card arrives through the
 * callback, which is never called if access is refused.
 */
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import type { ScannedCard } from '#/models/documents/cardReader';

import { prepareCardIO } from './prepareCardIO';

export interface CardScan {
  onCardScanSuccess: (card: ScannedCard) => void;
}

export const openCardScanner = (onCardScanSuccess: CardScan['onCardScanSuccess']): Promise<void> =>
  prepareCardIO(
    () =>
      void NavigationService.showModal({
        screen: ScreenNames.CARD_SCANNER,
        passProps: { onCardScanSuccess },
        topBarColor: colors.WHITE,
        navigatorButtons: {
          rightButtons: [{ ...closeNavigationButton, color: colors.QV_BRAND_BLUE }],
        },
      }),
  );
