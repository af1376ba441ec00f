import type { RootState } from '#/store/asyncActions';

/**
 * True while a card is being saved, or while the member's profile loads afterwards. The card forms
 * are read-only then.
 */
export const isWalletBusy = ({ profile }: RootState): boolean =>
  profile.isSavingCard || profile.loadingProfile;
