/*
 * Gives the overlay the `errorHandling` state and, without a second argument, `dispatch`.
 */
import { connect } from 'react-redux';

import type { RootState } from '#/reducers/rootReducer';

import ErrorOverlay from './ErrorOverlay';

export default connect(({ errorHandling }: RootState) => ({ errorHandling }))(ErrorOverlay);
