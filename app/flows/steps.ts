import { type ScreenName, ScreenNames } from '#/config/ScreenNames';
import type { TranslationKey } from '#/config/texts/translationKeys';

import {
  type PageOptionsArguments,
  Page,
  PageFlowValidationGuideType,
  type PageGuide,
  type PageOptions,
  PageType,
} from './engine/Page';
import { checkoutOrConfirmation } from './guides/checkoutGuides';
import { extrasGuide } from './guides/extrasGuide';
import { createLegGuide, alwaysShow } from './guides/legGuide';
import { hasUpgradeOfferByPNRCodeAndLegCode } from './legSelectors';

export const step = <Name extends ScreenName>(
  path: Name,
  guide: PageGuide,
  ...[options]: PageOptionsArguments<Name>
): Page =>
  new Page(
    path,
    ...([{ shouldPersistPassProps: true, ...options }] as PageOptionsArguments<Name>),
  ).setValidationGuide(guide);

export const fromFirstPassenger = { defaultPassProps: { passengerIndex: 0 } } satisfies PageOptions;

export const upgradeOffer = step(
  ScreenNames.MY_TRIPS_UPGRADE,
  createLegGuide(({ state, pnrCode, legCode }) =>
    hasUpgradeOfferByPNRCodeAndLegCode(state, pnrCode, legCode)
      ? PageFlowValidationGuideType.CONFIRM
      : PageFlowValidationGuideType.SKIP,
  ),
  { pageType: PageType.MODAL, willSelfClose: true },
);

export const extras = step(ScreenNames.MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS, extrasGuide);

export const checkout = step(ScreenNames.MY_TRIPS_CHECK_IN_CHECKOUT, checkoutOrConfirmation);

/** Replaces the previous steps, so that the user cannot go back to them after the payment. */
export const paymentConfirmation = step(
  ScreenNames.MY_TRIPS_CHECK_IN_CHECKOUT_PAYMENT_CONFIRMATION,
  alwaysShow,
  { pageType: PageType.RESET_TO },
);

export const loading = (title: TranslationKey): Page =>
  new Page(ScreenNames.LOADING_PAGE, {
    pageType: PageType.MODAL,
    defaultPassProps: {
      title,
      nextPage: (screen) => {
        const { flowObject, pnrCode, legCode, selectedAncillaryType } = screen.props;
        flowObject.next(screen, { pnrCode, legCode, selectedAncillaryType });
      },
    },
  });
