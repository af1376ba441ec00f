import type { AircraftType } from '#/models/cart/aircraftTypes';

interface AircraftData {
  ALTIVA_IMAGE_SOURCE: string;
}

const createAircraftData = (name: string): AircraftData => ({
  ALTIVA_IMAGE_SOURCE: `/cms/sites/default/files/altiva-${name}-sq.jpg`,
});

export const SEATMAP_DATA: Partial<Record<AircraftType, AircraftData>> = {
  '737': createAircraftData('737'),
  '37S': createAircraftData('737'),
  '777': createAircraftData('777'),
  '783': createAircraftData('788'),
  '787': createAircraftData('788'),
  '788': createAircraftData('788'),
  '789': createAircraftData('788'),
  '89S': createAircraftData('788'),
  E75: createAircraftData('e75'),
  E5S: createAircraftData('e75'),
  E90: createAircraftData('e75'),
  E9S: createAircraftData('e75'),
  E92: createAircraftData('e75'),
  E9A: createAircraftData('e75'),
  E95: createAircraftData('e75'),
  JC2: { ALTIVA_IMAGE_SOURCE: '/cms/sites/default/files/media/UPG_CKI_altiva_light.jpg' },
};

const DEFAULT_CABIN_IMAGE = '/cms/sites/default/files/media/UPG_CKI_altiva.jpg';

export const getPremiumCabinImage = (aircraftType?: string): string =>
  SEATMAP_DATA[aircraftType as AircraftType]?.ALTIVA_IMAGE_SOURCE ?? DEFAULT_CABIN_IMAGE;
