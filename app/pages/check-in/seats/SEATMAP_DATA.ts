import type { AircraftType } from '#/models/cart/aircraftTypes';

interface AircraftData {
  /** The front cabin, as a path of the airline's site. */
  ALTIVA_IMAGE_SOURCE: string;
}

const altiva = (name: string): AircraftData => ({
  ALTIVA_IMAGE_SOURCE: `/cms/sites/default/files/altiva-${name}-sq.jpg`,
});

/** The aircraft whose front cabin has a picture of its own. */
export const SEATMAP_DATA: Partial<Record<AircraftType, AircraftData>> = {
  '737': altiva('737'),
  '37S': altiva('737'),
  '777': altiva('777'),
  '783': altiva('788'),
  '787': altiva('788'),
  '788': altiva('788'),
  '789': altiva('788'),
  '89S': altiva('788'),
  E75: altiva('e75'),
  E5S: altiva('e75'),
  E90: altiva('e75'),
  E9S: altiva('e75'),
  E92: altiva('e75'),
  E9A: altiva('e75'),
  E95: altiva('e75'),
};

const DEFAULT_CABIN_IMAGE = '/cms/sites/default/files/media/UPG_CKI_altiva.jpg';

export const getPremiumCabinImage = (aircraftType?: string): string =>
  SEATMAP_DATA[aircraftType as AircraftType]?.ALTIVA_IMAGE_SOURCE ?? DEFAULT_CABIN_IMAGE;
