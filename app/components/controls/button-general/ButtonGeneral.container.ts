import { connect } from 'react-redux';

import type { RootState } from '#/reducers/rootReducer';

import ButtonGeneral from './ButtonGeneral';

export default connect(({ network }: Partial<RootState>) => ({ network }), {})(ButtonGeneral);
