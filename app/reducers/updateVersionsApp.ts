import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';

export interface UpdateModalTexts {
  /** The content service sends booleans as text. */
  forceUpdateLater?: boolean | string;
  iconLogo?: string;
  news?: unknown[];
  subtitle?: string;
  title?: string;
  updateLaterText?: string;
  updateText?: string;
}

export interface UpdateVersionsAppState {
  loading: boolean;
  versions: UpdateModalTexts;
}

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_UPDATE_VERSIONS_APP_MODAL_INFO;

export default createReducer<UpdateVersionsAppState>()(
  { loading: false, versions: {} },
  {
    [START]: (state) => ({ ...state, loading: true }),
    [SUCCESS]: (_state, { results }: ActionWith<{ results: UpdateModalTexts }>) => ({
      versions: results,
      loading: false,
    }),
    [FAIL]: () => ({ versions: {}, loading: false }),
  },
);
