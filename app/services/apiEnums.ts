/** The API's versions. Version 2 takes a bearer token with every request. */
export const ApiVersionEnum = { V1: 'V1', V2: 'V2', V3: 'V3' } as const;
export type ApiVersion = keyof typeof ApiVersionEnum;

/** The back-end family that a call belongs to. Every failure of the call names it. */
export const ServiceTypeEnum = {
  BOOKING: 'BOOKING',
  PROFILE: 'PROFILE',
  GLOBAL: 'GLOBAL',
} as const;
export type ServiceType = keyof typeof ServiceTypeEnum;
