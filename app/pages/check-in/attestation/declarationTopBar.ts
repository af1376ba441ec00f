import { backNavigationButton, closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';

const buttonColor = { color: colors.QV_BRAND_BLUE };
const rightButtons = [{ ...closeNavigationButton, ...buttonColor }];

/** The bar above the first question of the declarations: its cross closes all of them. */
export const declarationTopBar = {
  modalPresentationStyle: 'pageSheet' as const,
  topBarColor: colors.WHITE,
  navigatorButtons: { rightButtons },
};

/** The same above those that follow. */
export const declarationTopBarWithBack = {
  ...declarationTopBar,
  navigatorButtons: { leftButtons: [{ ...backNavigationButton, ...buttonColor }], rightButtons },
};
