import { foldAccents } from './accentFolding';

export interface AirportRecord {
  airportCode: string;
  fliesToAirportCode?: string[];
}

/** The server provides the codes. All other fields come from the content service. */
export class AirportUIModel {
  readonly code: string;
  readonly fliesTo: readonly string[];
  country?: string;
  city?: string;
  region?: string;
  title?: string;
  alias?: string;
  cityCode?: string;
  airportName?: string;
  label?: string;
  skyteam?: boolean;
  mobileCheckin?: boolean;
  nearbyAirports?: string[];

  constructor({ airportCode, fliesToAirportCode }: AirportRecord) {
    this.code = airportCode;
    this.fliesTo = fliesToAirportCode ?? [];
  }
}

const USA_NAMES: readonly (string | undefined)[] = ['Estados Unidos', 'United States'];
/** Here, checked bags go through customs at the first airport, even if it is a connection. */
const CUSTOMS_FIRST_COUNTRIES = [...USA_NAMES, 'México', 'Mexico'];

/** A flight of a booking or of a trip. */
export interface Route {
  departureAirport?: string | null;
  arrivalAirport?: string | null;
}

export class AirportsMapUIModel {
  readonly _airports: Readonly<Record<string, AirportUIModel | undefined>>;
  readonly _airportsList: AirportUIModel[];

  constructor(airports: Readonly<Record<string, AirportRecord>> = {}) {
    const entries = Object.entries(airports).map(
      ([code, airport]) => [code, new AirportUIModel(airport)] as const,
    );
    this._airports = Object.fromEntries(entries);
    this._airportsList = entries.map(([, airport]) => airport);
  }

  getAllAirports(): AirportUIModel[] {
    return [...this._airportsList];
  }

  getAirportByCode(code: string): AirportUIModel | undefined {
    return this._airports[code];
  }

  getAirportCityByCode(code: string): string {
    return readText(
      this._airports[code],
      'city',
      `Tried to get city from missing airport: ${code}`,
    );
  }

  getAirportCountryByCode(code: string): string {
    return readText(
      this._airports[code],
      'country',
      `Tried to get country from missing airport: ${code}`,
    );
  }

  getAirportCodesFromUSA(): string[] {
    return this._airportsList
      .filter(({ country }) => USA_NAMES.includes(country))
      .map(({ code }) => code);
  }

  /** If false, travelers need a printed boarding pass from the counter. */
  acceptsMobilePasses(code = ''): boolean {
    return this._airports[code]?.mobileCheckin === true;
  }

  /** True if travelers arrive from abroad and then continue within Mexico or the USA. */
  hasCustomsBetween(flights: readonly Route[]): boolean {
    const getCountry = (code?: string | null) => this._airports[code ?? '']?.country;
    return flights.some(({ departureAirport, arrivalAirport }, index) => {
      const country = getCountry(arrivalAirport);
      const origin = getCountry(departureAirport);
      return (
        CUSTOMS_FIRST_COUNTRIES.includes(country) &&
        origin !== undefined &&
        origin !== country &&
        getCountry(flights[index + 1]?.arrivalAirport) === country
      );
    });
  }

  sortAirportsByCity = (): void => {
    const cities = new Map(
      this._airportsList.map((airport) => [airport, foldAccents(airport.city ?? '')]),
    );
    this._airportsList.sort((a, b) => compareCities(cities.get(a)!, cities.get(b)!));
  };
}

function readText(
  airport: AirportUIModel | undefined,
  field: 'city' | 'airportName' | 'country',
  warning: string,
): string {
  if (!airport && __DEV__) console.warn(warning);
  return airport?.[field] ?? '';
}

function compareCities(a: string, b: string): number {
  if (a === b) return 0;
  if (!a || !b) return a ? -1 : 1;
  return a < b ? -1 : 1;
}
