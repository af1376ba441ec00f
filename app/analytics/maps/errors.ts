import type { Incident } from '#/services/incidents';
import type { RootState } from '#/store/asyncActions';
import { LoginEventLabels } from '#/store/profile/signOut';
import type { TrackingPayloads } from '#/store/tracking/TrackingPayloads';

import { getErrorObject, getWarningObj } from '../errorParameters';
import type { EventMap } from '../eventMap';
import { getPath, getStorefront } from '../stateParameters';
import { trackEvent } from '../trackEvent';
import { Tracking } from '../Tracking';

const { ENGAGEMENT, EVENTS } = Tracking;

const DEBOUNCE_MS = 5000;
let pendingTimeout: ReturnType<typeof setTimeout> | undefined;

type Failure = TrackingPayloads['ERROR_API'] | TrackingPayloads['ERROR_CMS'];

const getErrorParameters = (failure: Failure) => {
  if (!('errorCode' in failure)) return getErrorObject(undefined, failure);
  const { errorCode, errorActionable, errorMsg } = failure;
  return { errorCode, errorActionable, errorMsg };
};

/** If several requests fail in a row, reports only the last one. */
const trackErrorDebounced = (name: string, failure: Failure): void => {
  const parameters = getErrorParameters(failure);
  clearTimeout(pendingTimeout);
  pendingTimeout = setTimeout(() => trackEvent(name, name, parameters), DEBOUNCE_MS);
};

const createErrorTracker =
  (label: string) =>
  (state: RootState, { incident }: { incident?: Incident }): void =>
    trackEvent(label, EVENTS.ERROR, getErrorObject(getPath(state), { incident }));

const actionsMap = {
  ERROR_API: (_state, { payload }) => trackErrorDebounced(EVENTS.API_ERROR, payload),
  ERROR_CMS: (_state, { payload }) => trackErrorDebounced(EVENTS.CMS_ERROR, payload),

  GLOBAL_ERROR: createErrorTracker(ENGAGEMENT.GLOBAL_ERROR),
  ON_ERROR: createErrorTracker(ENGAGEMENT.ON_ERROR),
  SAVE_SHOPPING_CART_FAIL: createErrorTracker(ENGAGEMENT.SAVE_SHOPPING_CART_FAIL),
  RETRIEVE_PROMOTIONS_FAIL: createErrorTracker(EVENTS.RETRIEVE_PROMOTIONS_FAIL),
  WARNINGS_CAUGHT: (state, action) =>
    trackEvent(ENGAGEMENT.WARNING, EVENTS.ERROR, getWarningObj(getPath(state), action)),
  SIGN_IN_USER_PROFILE_FAIL: (state, { incident }) =>
    trackEvent(EVENTS.LOGIN, EVENTS.LOGIN, {
      storefront: getStorefront(state),
      screenName: 'my-profile',
      actionType: LoginEventLabels.FAILED,
      loginErrorType: incident?.errorMsg,
    }),
  UNKNOWN_API_ERROR: (_state, { status, actionType }) => {
    const name = `UNKNOWN_API_ERROR|${String(status)}|${String(actionType)}`;
    trackEvent(name, name);
  },
} satisfies EventMap;

export default actionsMap;
