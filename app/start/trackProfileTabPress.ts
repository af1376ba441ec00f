import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppThunk } from '#/store/asyncActions';
import { checkIsGuest } from '#/store/sessionSelectors';

const { PAGINA_PERFIL, VISTA_LOGIN } = InteractionStudioEventNames;

/** The tab shows guests the sign-in. */
export const trackProfileTabPress = (): AppThunk => (dispatch, getState) => {
  const action = checkIsGuest(getState()) ? VISTA_LOGIN : PAGINA_PERFIL;
  void dispatch(retrieveISEvents({ action }));
};
