import { ActionTypes } from './asyncActionTypes';
import { createWaitingListReducer } from './waitingList';

export default createWaitingListReducer(ActionTypes.RETRIEVE_UPGRADE_LIST);
