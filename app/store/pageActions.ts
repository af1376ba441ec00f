import type { ScreenName } from '#/config/ScreenNames';
import type { ScreenWithoutProps } from '#/config/ScreenProps';
import { AppActionTypes } from '#/reducers/kx/actionTypes';

export interface ListedPage {
  screen: ScreenWithoutProps;
  title: string;
}

/** Keeps the page that the developer page list opened last. */
export const pagelistSetpage = (payload: ListedPage) =>
  ({ type: AppActionTypes.PAGELIST_SETPAGE, payload }) as const;

/** Keeps the page that a link or the page list has led to; error events tell it as their path. */
export const deepLink = (payload: ScreenName) =>
  ({ type: AppActionTypes.DEEPLINK, payload }) as const;
