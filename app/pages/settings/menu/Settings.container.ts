/*
 * Connects the settings menu to the store, passing the sign-in state as `isUserLogin`.
 */
import { connect } from 'react-redux';

import type { RootState } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import Settings from './Settings';

export default connect((state: RootState) => ({ isUserLogin: checkIsSignedIn(state) }))(Settings);
