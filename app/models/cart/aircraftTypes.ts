/*
 * Lists the known aircraft codes and tells which of them count as Altiva One.
 */
import { keyMirror } from '../base/keyMirror';

// prettier-ignore
export const AircraftTypes = keyMirror(
  'AT7', 'E70', 'E75', 'E5S', 'E7S', 'E90', 'E92', 'E95', 'E9A', 'E9B', 'E9S', 'ER4', 'ERJ', 'M7D',
  '37S', '38A', '38S', '3S8', '737', '738', '73H', '74E', '7S8', '7M7', '7M8', '7M9',
  '772', '773', '777', '77D', '77E', '77L', '783', '787', '788', '789', '89S', '8AS', 'JC2',
);
export type AircraftType = keyof typeof AircraftTypes;

const ALTIVA_ONE_AIRCRAFT: readonly string[] = [
  AircraftTypes['787'],
  AircraftTypes['788'],
  AircraftTypes['789'],
];

/**
 * Compares the whole code, so 788 matches but 783 does not. A missing type becomes an empty text,
 * which is not in the list.
 */
export const isAltivaOneAircraft = (aircraftType?: string | null): boolean =>
  ALTIVA_ONE_AIRCRAFT.includes(aircraftType ?? '');
