import type { BankCard } from '#/models/profile/cobrandCards';

/** How analytics call Home, by the card whose benefits it shows first. */
export const getHomeScreenName = (card?: BankCard): string =>
  card ? `Home - ${card.trackingName}` : 'Home';
