import type { ScreenName } from '#/config/ScreenNames';
import { AppActionTypes } from '#/reducers/kx/actionTypes';
import type { ListedPage } from '#/reducers/kx/kx';

export const pagelistSetpage = (payload: ListedPage) =>
  ({ type: AppActionTypes.PAGELIST_SETPAGE, payload }) as const;

/**
 * Stores the page that a link or the page list has opened. Analytics use it as the path of error
 * events.
 */
export const deepLink = (payload: ScreenName) =>
  ({ type: AppActionTypes.DEEPLINK, payload }) as const;
