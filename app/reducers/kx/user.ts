import { type ActionWith, createReducer } from '../createReducer';
import { AppActionTypes } from './actionTypes';

interface KxUserState {
  hasSeenTutorial: boolean;
  /** The person chose to go on without signing in. */
  isGuest: boolean;
  tutorialVideoPaused: boolean;
  isShowForceModal: boolean;
  versionApp: string;
  /** An app update is available and its modal is to be shown. */
  showModal: boolean;
  /** The update is mandatory. */
  isRequired: boolean;
  /** The version in the app store. */
  newVersionApp: string;
}

const set =
  <Field extends keyof KxUserState>(field: Field) =>
  (state: KxUserState, { payload }: ActionWith<{ payload: KxUserState[Field] }>): KxUserState => ({
    ...state,
    [field]: payload,
  });

export default createReducer<KxUserState>()(
  {
    hasSeenTutorial: false,
    isGuest: false,
    tutorialVideoPaused: true,
    isShowForceModal: false,
    versionApp: '0.0.0',
    showModal: false,
    isRequired: false,
    newVersionApp: '0.0.0',
  },
  {
    [AppActionTypes.START_TUTORIAL_VIDEO]: (state) => ({ ...state, tutorialVideoPaused: false }),
    [AppActionTypes.USER_SET_SEEN_TUTORIAL]: set('hasSeenTutorial'),
    [AppActionTypes.SET_AS_GUEST]: set('isGuest'),
    [AppActionTypes.SET_AS_SHOW_FORCE_MODAL]: set('isShowForceModal'),
    [AppActionTypes.SET_AS_VERSION_APP]: set('versionApp'),
    [AppActionTypes.SHOW_MODAL]: set('showModal'),
    [AppActionTypes.IS_REQUIRED]: set('isRequired'),
    [AppActionTypes.NEW_VERSION_APP]: set('newVersionApp'),
  },
);
