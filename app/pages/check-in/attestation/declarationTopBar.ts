import { backNavigationButton, closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';

const buttonColor = { color: colors.QV_BRAND_BLUE };
const rightButtons = [{ ...closeNavigationButton, ...buttonColor }];

/** The top bar of the first declaration page. Its close button closes all of the pages. */
export const declarationTopBar = {
  modalPresentationStyle: 'pageSheet' as const,
  topBarColor: colors.WHITE,
  navigatorButtons: { rightButtons },
};

export const declarationTopBarWithBack = {
  ...declarationTopBar,
  navigatorButtons: { leftButtons: [{ ...backNavigationButton, ...buttonColor }], rightButtons },
};
