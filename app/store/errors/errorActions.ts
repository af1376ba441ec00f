import { ErrorActionTypes } from '#/reducers/errorActionTypes';
import type { CustomErrorMessage } from '#/reducers/errorHandling';

export { ErrorActionTypes } from '#/reducers/errorActionTypes';

export const setOverlayIsOpen = () => ({ type: ErrorActionTypes.SET_OVERLAY_IS_OPEN }) as const;

export const resetErrorHandling = () => ({ type: ErrorActionTypes.RESET_ERRORS }) as const;

export const setCustomErrorMessage = (payload: CustomErrorMessage) =>
  ({ type: ErrorActionTypes.CUSTOM_ERROR_MESSAGE, payload }) as const;
