import { closeNavigationButton } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';

/** The bar above each question of the declarations: its cross closes all of them. */
export const getDeclarationBar = () => ({
  title: TranslateManager.get('NATIVE_ATTESTATION_PASSENGER_DECLARATION_EXPORT_TITLE'),
  modalPresentationStyle: 'pageSheet' as const,
  navigatorButtons: { rightButtons: [closeNavigationButton] },
});
