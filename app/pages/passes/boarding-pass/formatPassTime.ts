import { handleFormat } from '#/config/dates';

const TWELVE_HOUR_STOREFRONTS = ['us', 'eu'];

export const formatPassTime: typeof handleFormat = ({ storefront, ...time }) =>
  handleFormat({
    ...time,
    storefront: TWELVE_HOUR_STOREFRONTS.includes(storefront) ? 'us' : storefront,
  });
