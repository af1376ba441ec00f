import { ActionTypes } from './asyncActionTypes';
import { createReducer } from './createReducer';

interface EmailState {
  boardingPassEmailLoading: boolean;
  boardingPassEmailSuccess: boolean;
  boardingPassEmailFail: boolean;
  itineraryEmailLoading: boolean;
  itineraryEmailSuccess: boolean;
  itineraryEmailFail: boolean;
}

const boardingPass = (loading: boolean, success: boolean, fail: boolean) => ({
  boardingPassEmailLoading: loading,
  boardingPassEmailSuccess: success,
  boardingPassEmailFail: fail,
});
const itinerary = (loading: boolean, success: boolean, fail: boolean) => ({
  itineraryEmailLoading: loading,
  itineraryEmailSuccess: success,
  itineraryEmailFail: fail,
});

const boardingPassRequest = ActionTypes.SEND_EMAIL_BOARDING_PASS_REQUEST;
const itineraryRequest = ActionTypes.SEND_EMAIL_ITINERARY_REQUEST;

export default createReducer<EmailState>()(
  { ...boardingPass(false, false, false), ...itinerary(false, false, false) },
  {
    [boardingPassRequest.START]: (state) => ({ ...state, ...boardingPass(true, false, false) }),
    [boardingPassRequest.SUCCESS]: (state) => ({ ...state, ...boardingPass(false, true, false) }),
    [boardingPassRequest.FAIL]: (state) => ({ ...state, ...boardingPass(false, false, true) }),
    [itineraryRequest.START]: (state) => ({ ...state, ...itinerary(true, false, false) }),
    [itineraryRequest.SUCCESS]: (state) => ({ ...state, ...itinerary(false, true, false) }),
    [itineraryRequest.FAIL]: (state) => ({ ...state, ...itinerary(false, false, true) }),
  },
);
