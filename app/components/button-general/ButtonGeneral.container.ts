import { connect } from 'react-redux';

import type { RootState } from '#/reducers/rootReducer';

import ButtonGeneral from './ButtonGeneral';

const offline = {};

export default connect(
  ({ network }: Partial<RootState>) => ({ network: network ?? offline }),
  {},
)(ButtonGeneral);
