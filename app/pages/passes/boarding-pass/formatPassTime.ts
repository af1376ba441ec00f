import { handleFormat } from '#/config/dates';

/** The markets whose passes tell the time by twelve hours. */
const TWELVE_HOURS = ['us', 'eu'];

export const formatPassTime: typeof handleFormat = ({ storefront, ...time }) =>
  handleFormat({ ...time, storefront: TWELVE_HOURS.includes(storefront) ? 'us' : storefront });
