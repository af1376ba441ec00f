import {
  EngagementSegment,
  type EngagementSegmentRecord,
} from '#/models/engagement/EngagementSegment';
import { EngagementUserProfile } from '#/models/engagement/EngagementUserProfile';
import { type ProfileRecord, UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import type { EngagementState } from '#/reducers/engagement';
import type { ProfileState, SavedLogInData } from '#/reducers/profileState';

import type { PersistedSlice } from './PersistedSlice';

type Plain = Record<string, unknown>;

function toLists(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map(toLists);
  if ('items' in value) return toLists(value.items);
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, toLists(field)]));
}

interface CardNumbers {
  credit: Record<number, string>;
  gift: Record<number, string>;
}

const getCardNumbers = (profile: UserProfileUIModel): CardNumbers => ({
  credit: Object.fromEntries(
    profile.personalCreditCards.items.map(({ id, ccNumber }) => [id, ccNumber]),
  ),
  gift: Object.fromEntries(profile.uatpCreditCards.items.map(({ id, cardCode }) => [id, cardCode])),
});

function toPlainProfile(profile: UserProfileUIModel): Plain {
  const { myTrips: _trips, consents: _consents, ...fields } = profile;
  return {
    ...(toLists(fields) as Plain),
    uatpCreditCards: profile.uatpCreditCards.items.map(({ cardCode: _number, ...card }) => card),
  };
}

function rebuildProfile(stored: ProfileRecord, cardNumbers: string | null): UserProfileUIModel {
  const { credit, gift }: CardNumbers = JSON.parse(cardNumbers || '{"credit":{},"gift":{}}');
  return new UserProfileUIModel({
    ...stored,
    personalCreditCards: stored.personalCreditCards?.map((card) => ({
      ...card,
      ccNumber: credit[card.id ?? 0],
    })),
    uatpCreditCards: stored.uatpCreditCards?.map((card) => ({
      ...card,
      cardCode: gift[card.id ?? 0],
    })),
  });
}

type StoredProfile = Omit<Partial<ProfileState>, 'profileData'> & {
  remember: boolean;
  userProfile: ProfileRecord | null;
};

/**
 * Stores the token, the saved credentials and the card numbers in protected storage. The signed-in
 * member has separate entries, which change only with a sign-in, because another browser tab may
 * have signed in another member since.
 */
export const persistedProfile: PersistedSlice<ProfileState> = {
  serialize: () => ({}),
  getParts: (profile) => ({
    lastSuccessfulProfileCall: profile.lastSuccessfulProfileCall,
    favoriteCardID: profile.favoriteCardID,
    favoriteCreditCardID: profile.favoriteCreditCardID,
    selectedTierCard: profile.selectedTierCard,
    hasFinishedOnboarding: profile.hasFinishedOnboarding,
    hasFinishedWalletOnboarding: profile.hasFinishedWalletOnboarding,
    wantsToLeave: profile.wantsToLeave,
    leftBy: profile.leftBy,
    isLeftInUse: profile.isLeftInUse,
    removedTrips: profile.removedTrips,
    remember: profile.savedLogInData,
    userProfile: profile.profileData.userProfile,
  }),
  serializePart: (part: unknown, name) => {
    if (part instanceof UserProfileUIModel) return toPlainProfile(part);
    return name === 'remember' ? (part as SavedLogInData).remember : part;
  },
  secretNames: ['userToken', 'accountNumber', 'password', 'cardNumbers'],
  getSecrets: ({ profileData: { userToken, userProfile }, savedLogInData }) => ({
    userToken: userToken ?? '',
    accountNumber: (savedLogInData.remember && savedLogInData.accountNumber) || '',
    password: (savedLogInData.remember && savedLogInData.password) || '',
    cardNumbers: userProfile ? JSON.stringify(getCardNumbers(userProfile)) : '',
  }),
  // Earlier versions stored everything in one entry.
  deserialize: (storedProfile: Partial<StoredProfile> | undefined, { parts, secrets }) => {
    const {
      remember = false,
      userProfile,
      ...stored
    }: Partial<StoredProfile> = {
      ...storedProfile,
      ...parts,
    };
    return {
      ...stored,
      profileData: {
        userToken: secrets.userToken ?? undefined,
        userProfile: userProfile ? rebuildProfile(userProfile, secrets.cardNumbers ?? null) : null,
      },
      savedLogInData: {
        accountNumber: secrets.accountNumber ?? null,
        password: secrets.password ?? null,
        remember,
      },
    };
  },
};

type StoredSegment = NonNullable<EngagementSegmentRecord['bookedSegment']> &
  Omit<EngagementSegmentRecord, 'bookedSegment'>;

const rebuildSegment = (stored: StoredSegment): EngagementSegment =>
  new EngagementSegment({ ...stored, bookedSegment: stored });

interface StoredEngagement {
  userProfile: EngagementUserProfile | null;
  engagementSegments: StoredSegment[];
  lastLandedSegment: StoredSegment;
}

export const persistedEngagement: PersistedSlice<EngagementState> = {
  serialize: (engagement) => engagement,
  deserialize: ({ userProfile, engagementSegments, lastLandedSegment }: StoredEngagement) => ({
    userProfile: new EngagementUserProfile(userProfile ?? {}),
    engagementSegments: engagementSegments.map(rebuildSegment),
    lastLandedSegment: rebuildSegment(lastLandedSegment),
  }),
};
