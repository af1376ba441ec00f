import { backNavigationButton, closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';

const buttonColor = { color: colors.QV_BRAND_BLUE };
const rightButtons = [{ ...closeNavigationButton, ...buttonColor }];

export const declarationTopBar = {
  modalPresentationStyle: 'pageSheet' as const,
  topBarColor: colors.WHITE,
  navigatorButtons: { rightButtons },
};

export const declarationTopBarWithBack = {
  ...declarationTopBar,
  navigatorButtons: { leftButtons: [{ ...backNavigationButton, ...buttonColor }], rightButtons },
};
