import { combineReducers } from 'redux';

import api from './api';
import cart from './cart';
import display from './display';
import navigation from './navigation';

/** All that the pieces of a seat-selection screen share, in booking, check-in and manage booking. */
export const slices = { api, cart, display, navigation };

export default combineReducers(slices);
