import type { ImageSourcePropType } from 'react-native';

import type { ImageKey } from '#/config/theme/images';
import type { CobrandCard } from '#/models/profile/cobrandCards';
import { getRewardsCardImageSource } from '#/services/content/imageUrls';

export const ProfileHeaderStyleConfigEnum: Readonly<Record<CobrandCard, ImageKey>> = {
  AMXGRN: 'PROFILE_COBRAND_CARD_AMEX_BASE',
  AMXGLD: 'PROFILE_COBRAND_CARD_AMEX_GOLD',
  AMXPLT: 'PROFILE_COBRAND_CARD_AMEX_PLATINUM',
  SECLAS: 'PROFILE_COBRAND_CARD_SANTANDER_CLASSIC',
  SEPLAT: 'PROFILE_COBRAND_CARD_SANTANDER_PLATINUM',
  SEIFNT: 'PROFILE_COBRAND_CARD_SANTANDER_INFINITE',
  LQ_CLASSIC: 'PROFILE_COBRAND_CARD_CLUB_ALTIVA_CLASSIC',
  LQ_GOLD: 'PROFILE_COBRAND_CARD_CLUB_ALTIVA_GOLD',
  LQ_PLATINUM: 'PROFILE_COBRAND_CARD_CLUB_ALTIVA_PLATINUM',
  LQ_DUVERAZI: 'PROFILE_COBRAND_CARD_CLUB_ALTIVA_DUVERAZI',
  // Placeholders until the images in `remoteCardImages` have loaded.
  NORVANE_REWARDS_CARD_CLASSIC: 'PROFILE_COBRAND_CARD_CLUB_ALTIVA_CLASSIC',
  NORVANE_REWARDS_CARD_GOLD: 'PROFILE_COBRAND_CARD_CLUB_ALTIVA_GOLD',
  NORVANE_REWARDS_CARD_PLATINUM: 'PROFILE_COBRAND_CARD_CLUB_ALTIVA_PLATINUM',
  NORVANE_REWARDS_CARD_DUVERAZI: 'PROFILE_COBRAND_CARD_CLUB_ALTIVA_DUVERAZI',
};

export const remoteCardImages: Readonly<Partial<Record<CobrandCard, ImageSourcePropType>>> = {
  NORVANE_REWARDS_CARD_CLASSIC: getRewardsCardImageSource('clasico'),
  NORVANE_REWARDS_CARD_GOLD: getRewardsCardImageSource('oro'),
  NORVANE_REWARDS_CARD_PLATINUM: getRewardsCardImageSource('platino'),
  NORVANE_REWARDS_CARD_DUVERAZI: getRewardsCardImageSource('titanio'),
};
