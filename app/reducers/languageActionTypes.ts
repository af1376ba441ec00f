import { createAsyncActionType } from './asyncActionTypes';

/** The bundles in which the texts come. A text's key begins with the code of its bundle. */
export const LanguageBundleCodes = {
  NATIVE: 'NATIVE',
  TRANSACT: 'TRANSACT',
  INIT: 'INIT',
  CONTENT: 'CONTENT',
} as const;

export const LanguageActionTypes = {
  SET_IS_RESOLVING_STOREFRONT: 'SET_IS_RESOLVING_STOREFRONT',
  SET_USER_DECLINED_STOREFRONT_CHANGE: 'SET_USER_DECLINED_STOREFRONT_CHANGE',
  SET_STOREFRONT_AND_LANGUAGE: 'SET_STOREFRONT_AND_LANGUAGE',
  SET_STOREFRONT_AND_LANGUAGE_AND_DATA: createAsyncActionType(
    'SET_STOREFRONT_AND_LANGUAGE_AND_DATA',
  ),
} as const;
