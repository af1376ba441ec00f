export const PageNames = { ERROR_HANDLER: 'error.handler' } as const;
