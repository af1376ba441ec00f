import { createAsyncActionType } from './asyncActionTypes';

/** Each text belongs to a bundle. Its key begins with the bundle's code. */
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
