import type { LocalizedText } from './language';

export interface Destination {
  iata: string;
  name: LocalizedText;
  title: LocalizedText;
  intro: LocalizedText;
}

const destination = (
  iata: string,
  name: [es: string, en: string],
  title: [es: string, en: string],
  intro: [es: string, en: string],
): Destination => ({
  iata,
  name: { es: name[0], en: name[1] },
  title: { es: title[0], en: title[1] },
  intro: { es: intro[0], en: intro[1] },
});

export const DESTINATIONS: Destination[] = [
  destination(
    'CUN',
    ['Cancún', 'Cancun'],
    ['El Caribe te espera', 'The Caribbean is waiting'],
    ['Arena clara y agua tibia todo el año.', 'Pale sand and warm water all year round.'],
  ),
  destination(
    'OAX',
    ['Oaxaca', 'Oaxaca'],
    ['Oaxaca se vive despacio', 'Take Oaxaca slowly'],
    ['Mercados, mole y Monte Albán al amanecer.', 'Markets, mole and Monte Albán at dawn.'],
  ),
  destination(
    'MAD',
    ['Madrid', 'Madrid'],
    ['Madrid, sin escalas', 'Madrid, nonstop'],
    ['Despega de noche y almuerza en Europa.', 'Leave at night, have lunch in Europe.'],
  ),
  destination(
    'SFO',
    ['San Francisco', 'San Francisco'],
    ['Un puente a la bahía', 'A bridge to the bay'],
    ['Colinas, tranvías y niebla de verano.', 'Hills, cable cars and summer fog.'],
  ),
  destination(
    'NRT',
    ['Tokio', 'Tokyo'],
    ['Tokio de día y de noche', 'Tokyo by day and night'],
    [
      'Templos y neones, en nuestro avión más silencioso.',
      'Temples and neon lights, on our quietest aircraft.',
    ],
  ),
  destination(
    'MEX',
    ['Ciudad de México', 'Mexico City'],
    ['La ciudad que no se acaba', 'The city that never ends'],
    ['Museos, tacos y jacarandas en marzo.', 'Museums, tacos and jacarandas in March.'],
  ),
  destination(
    'GDL',
    ['Guadalajara', 'Guadalajara'],
    ['Guadalajara suena a fiesta', 'Guadalajara sounds like a party'],
    [
      'Mariachi, murales y un pueblo llamado Tequila.',
      'Mariachi, murals and a town named Tequila.',
    ],
  ),
  destination(
    'PVR',
    ['Puerto Vallarta', 'Puerto Vallarta'],
    ['Donde la sierra toca el mar', 'Where the hills meet the sea'],
    ['Ballenas de diciembre a marzo.', 'Whales from December to March.'],
  ),
];

export const getPromotedDestination = (iata: string): Destination =>
  DESTINATIONS.find((listed) => listed.iata === iata)!;
