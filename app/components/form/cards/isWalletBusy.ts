import type { RootState } from '#/store/asyncActions';

export const isWalletBusy = ({ profile }: RootState): boolean =>
  profile.isSavingCard || profile.loadingProfile;
