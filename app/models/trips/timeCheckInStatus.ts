/** How the home screen describes the check-in of a leg. */
export const TIME_CHECK_IN_STATUS = {
  OPEN: 'OPEN',
  EXTERNAL: 'EXTERNAL',
  SHOULD_BE_OPEN_BUT_IS_NOT: 'SHOULD_BE_OPEN_BUT_IS_NOT',
  NOT_OPEN_YET: 'NOT_OPEN_YET',
  FLYING: 'FLYING',
  LANDED: 'LANDED',
  UNKNOWN: 'UNKNOWN',
} as const;

export type TimeCheckInStatus = keyof typeof TIME_CHECK_IN_STATUS;
