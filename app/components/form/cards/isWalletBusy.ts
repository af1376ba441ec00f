import type { RootState } from '#/store/asyncActions';

/** Whether a card is being saved, or the member signed in again for it: nothing is typed meanwhile. */
export const isWalletBusy = ({ profile }: RootState): boolean =>
  profile.isSavingCard || profile.loadingProfile;
