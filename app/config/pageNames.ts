/** The name under which the view of a reported error is registered. */
export const PageNames = { ERROR_HANDLER: 'error.handler' } as const;
