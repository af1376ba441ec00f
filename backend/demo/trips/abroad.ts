/*
 * Plain data for demo trips that cross a border or lead up to one, varied by the papers that the
 * destination asks for. `leavesIn` counts from now, and a negative value puts a departure in the
 * past, as for the outbound flight of LONDRE.
 */
import { DAY, HOUR } from '../../network/clock';
import { ana, anaWithBruno, type DemoTrip, emma, luis } from '../demoTrip';

/**
 * Shared by the flights from Mexico City to the USA; PUENTE, which crosses on foot, goes without
 * it.
 */
const toUsa = { asksHealthForms: true };

/**
 * Three trips cover the stages after check-in, and differ in the flags of their traveler: SINVER
 * has documents, VERIFI has them verified too, and FALTAN has neither flag. The flags are set on
 * spread copies, since changing `ana` herself would affect the other trips that use her.
 * Departures lie 13 to 22 hours ahead, apart from the outbound flight of LONDRE and the return of
 * FRONTE.
 */
export const tripsAbroad: DemoTrip[] = [
  {
    code: 'VISADO',
    about: 'To the USA: passport, visa, address, contact and health forms',
    legs: [{ route: 'MEX-JFK', leavesIn: 18 * HOUR, special: toUsa }],
    travelers: [ana],
    hasPersonalDetails: false,
  },
  {
    code: 'CUATRO',
    about: 'A family of four to the USA: everyone with all papers, the infant too',
    legs: [{ route: 'MEX-JFK', leavesIn: 20 * HOUR, special: toUsa }],
    travelers: [anaWithBruno, luis, emma],
  },
  {
    code: 'MUNDOS',
    about: 'To Madrid with a child and an infant: everyone needs a passport; has Altiva One',
    legs: [{ route: 'MEX-MAD', leavesIn: 17 * HOUR, aircraft: '789' }],
    travelers: [anaWithBruno, luis, emma],
  },
  {
    code: 'CANADA',
    about: 'To Toronto, which asks for an eTA',
    legs: [{ route: 'MEX-YYZ', leavesIn: 19 * HOUR }],
    travelers: [ana, luis],
  },
  {
    code: 'LONDRE',
    about: 'Home from London',
    legs: [
      { route: 'MEX-LHR', leavesIn: -6 * DAY, aircraft: '788' },
      { route: 'LHR-MEX', leavesIn: 16 * HOUR, aircraft: '788' },
    ],
    travelers: [ana],
    checkedInLegs: 1,
  },
  {
    code: 'HABANA',
    about: 'To Cuba, which asks for a tourist card',
    legs: [{ route: 'MEX-HAV', leavesIn: 17 * HOUR }],
    travelers: [ana],
  },
  {
    code: 'PUENTE',
    about: 'To San Diego over the border bridge, with the pass',
    legs: [{ route: 'GDL-TIJ-TJX', leavesIn: 22 * HOUR }],
    travelers: [ana, luis],
    extras: ['029'],
  },
  {
    code: 'FRONTE',
    about: 'To Tijuana and back, where the pass for the border bridge is on sale',
    legs: [
      { route: 'GDL-TIJ', leavesIn: 20 * HOUR },
      { route: 'TIJ-GDL', leavesIn: 4 * DAY },
    ],
    travelers: [ana, luis],
  },
  {
    code: 'SINVER',
    about: 'Checked in to Los Angeles, documents not verified yet',
    legs: [{ route: 'MEX-LAX', leavesIn: 15 * HOUR, special: toUsa }],
    travelers: [{ ...ana, hasTravelDocuments: true }],
    checkedInLegs: 1,
  },
  {
    code: 'VERIFI',
    about: 'Checked in to Miami, documents verified',
    legs: [{ route: 'MEX-MIA', leavesIn: 14 * HOUR, special: toUsa }],
    travelers: [{ ...ana, hasTravelDocuments: true, areDocumentsVerified: true }],
    checkedInLegs: 1,
  },
  {
    code: 'FALTAN',
    about: 'Checked in to Chicago, but the USA want to know more: there is no pass until then',
    legs: [{ route: 'MEX-ORD', leavesIn: 13 * HOUR, special: toUsa }],
    travelers: [ana],
    checkedInLegs: 1,
  },
];
