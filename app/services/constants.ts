/** `errorMsg` of all incidents from the content service. */
export const CMS_ERROR = 'cmsError';

/** Status of a subscription to baggage notifications. */
export const smartNotifyBagStatus = { ACTIVE: 'ACTIVE', NOT_ACTIVE: 'NOT_ACTIVE' } as const;

export const VOID_FUNCTION = (): void => {};

export const EMPTY_STRING = '';
