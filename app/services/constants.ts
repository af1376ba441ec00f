/** `errorMsg` of every incident that comes from the content service. */
export const CMS_ERROR = 'cmsError';

/** Subscription states of the baggage notifications. */
export const smartNotifyBagStatus = { ACTIVE: 'ACTIVE', NOT_ACTIVE: 'NOT_ACTIVE' } as const;

/** Default of optional callbacks. */
export const VOID_FUNCTION = (): void => {};

/** Default of optional texts. */
export const EMPTY_STRING = '';
