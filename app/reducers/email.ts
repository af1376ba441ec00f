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

type EmailStatus = 'none' | 'loading' | 'success' | 'fail';

const boardingPass = (status: EmailStatus) => ({
  boardingPassEmailLoading: status === 'loading',
  boardingPassEmailSuccess: status === 'success',
  boardingPassEmailFail: status === 'fail',
});
const itinerary = (status: EmailStatus) => ({
  itineraryEmailLoading: status === 'loading',
  itineraryEmailSuccess: status === 'success',
  itineraryEmailFail: status === 'fail',
});

const boardingPassRequest = ActionTypes.SEND_EMAIL_BOARDING_PASS_REQUEST;
const itineraryRequest = ActionTypes.SEND_EMAIL_ITINERARY_REQUEST;

export default createReducer<EmailState>()(
  { ...boardingPass('none'), ...itinerary('none') },
  {
    [boardingPassRequest.START]: (state) => ({ ...state, ...boardingPass('loading') }),
    [boardingPassRequest.SUCCESS]: (state) => ({ ...state, ...boardingPass('success') }),
    [boardingPassRequest.FAIL]: (state) => ({ ...state, ...boardingPass('fail') }),
    [itineraryRequest.START]: (state) => ({ ...state, ...itinerary('loading') }),
    [itineraryRequest.SUCCESS]: (state) => ({ ...state, ...itinerary('success') }),
    [itineraryRequest.FAIL]: (state) => ({ ...state, ...itinerary('fail') }),
  },
);
