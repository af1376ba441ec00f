import { backNavigationButton, closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';

const ink = { color: colors.QV_BRAND_BLUE };
const rightButtons = [{ ...closeNavigationButton, ...ink }];

/** The bar above the first question of the declarations: its cross closes all of them. */
export const declarationBar = {
  modalPresentationStyle: 'pageSheet' as const,
  topBarColor: colors.WHITE,
  navigatorButtons: { rightButtons },
};

/** The same above those that follow. */
export const nextDeclarationBar = {
  ...declarationBar,
  navigatorButtons: { leftButtons: [{ ...backNavigationButton, ...ink }], rightButtons },
};
