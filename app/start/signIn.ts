import type { RootState } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

export const checkIsGuestOrLoggedIn = (state: RootState): boolean =>
  state.kx.user.isGuest || checkIsSignedIn(state);
