/**
 * Holds shared literal values and a function that does nothing.
 */
export const CMS_ERROR = 'cmsError';

export const smartNotifyBagStatus = { ACTIVE: 'ACTIVE', NOT_ACTIVE: 'NOT_ACTIVE' } as const;

export const VOID_FUNCTION = (): void => {};

export const EMPTY_STRING = '';
