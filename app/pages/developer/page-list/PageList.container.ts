/*
 * Connects PageList to the store, giving it the page last recorded and three actions bound to
 * dispatch.
 */
import { connect } from 'react-redux';

import type { RootState } from '#/reducers/rootReducer';
import { deepLink, pagelistSetpage } from '#/store/pageActions';

import PageList from './PageList';
import { startFlow } from './startFlow';

export default connect((state: RootState) => ({ lastPage: state.kx.pageList.page }), {
  deepLink,
  pagelistSetpage,
  startFlow,
})(PageList);
