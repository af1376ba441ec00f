import { type ActionWith, createReducer } from '../createReducer';
import { AppActionTypes } from './actionTypes';

interface KxUserState {
  hasSeenTutorial: boolean;
  isGuest: boolean;
  tutorialVideoPaused: boolean;
  isShowForceModal: boolean;
  versionApp: string;
  showModal: boolean;
  isRequired: boolean;
  newVersionApp: string;
}

const setField =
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
    [AppActionTypes.USER_SET_SEEN_TUTORIAL]: setField('hasSeenTutorial'),
    [AppActionTypes.SET_AS_GUEST]: setField('isGuest'),
    [AppActionTypes.SET_AS_SHOW_FORCE_MODAL]: setField('isShowForceModal'),
    [AppActionTypes.SET_AS_VERSION_APP]: setField('versionApp'),
    [AppActionTypes.SHOW_MODAL]: setField('showModal'),
    [AppActionTypes.IS_REQUIRED]: setField('isRequired'),
    [AppActionTypes.NEW_VERSION_APP]: setField('newVersionApp'),
  },
);
