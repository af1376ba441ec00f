import type { BankCard } from '#/models/profile/cobrandCards';

/** Returns the name of Home in analytics. */
export const getHomeScreenName = (card?: BankCard): string =>
  card ? `Home - ${card.trackingName}` : 'Home';
