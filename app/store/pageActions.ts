import type { ScreenName } from '#/config/ScreenNames';
import type { ScreenWithoutProps } from '#/config/ScreenProps';
import { AppActionTypes } from '#/reducers/kx/actionTypes';

export interface ListedPage {
  screen: ScreenWithoutProps;
  title: string;
}

export const pagelistSetpage = (payload: ListedPage) =>
  ({ type: AppActionTypes.PAGELIST_SETPAGE, payload }) as const;

/**
 * Stores the page that a link or the page list has opened. Analytics use it as the path of error
 * events.
 */
export const deepLink = (payload: ScreenName) =>
  ({ type: AppActionTypes.DEEPLINK, payload }) as const;
