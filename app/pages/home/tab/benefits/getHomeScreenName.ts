import type { BankCard } from '#/models/profile/cobrandCards';

export const getHomeScreenName = (card?: BankCard): string =>
  card ? `Home - ${card.trackingName}` : 'Home';
