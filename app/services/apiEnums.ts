/** Versions of the API. Version 2 needs a bearer token for every request. */
export const ApiVersionEnum = { V1: 'V1', V2: 'V2', V3: 'V3' } as const;
export type ApiVersion = keyof typeof ApiVersionEnum;

export const ServiceTypeEnum = {
  BOOKING: 'BOOKING',
  PROFILE: 'PROFILE',
  GLOBAL: 'GLOBAL',
} as const;
export type ServiceType = keyof typeof ServiceTypeEnum;
