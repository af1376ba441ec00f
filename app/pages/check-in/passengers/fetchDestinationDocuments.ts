import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { MigrationDoc } from '#/services/CmsService';
import { retrieveMigrationDocs } from '#/store/api/contentActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';

/**
 * What each country of arrival asks for, in the order in which the leg reaches them. A domestic leg asks
 * for nothing, and neither does one for which not everything could be read: then general words stand in.
 */
export const fetchDestinationDocuments =
  (leg: BookedLegUIModel): AppThunk<Promise<readonly MigrationDoc[]>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { countryContent } = state.country;
    const toCountry = (airportCode = ''): string => {
      const name = state.airport.airportsMapModel.getAirportCountryByCode(airportCode);
      return countryContent.find((country) => country.name === name)?.value ?? '';
    };
    const departure = toCountry(leg.departureAirportCode);
    const arrivals = [...new Set(leg.getArrivalAirports().map(toCountry))];
    if (arrivals.length === 1 && arrivals[0] === departure) return [];

    const documents: MigrationDoc[] = [];
    for (const country of arrivals) {
      // Nobody waits for these records: without them the screen shows general words.
      const answer = await suppressErrorOverlay(dispatch)(
        retrieveMigrationDocs(getLanguage(state), country),
      );
      if (isFailure(answer) || !Array.isArray(answer)) return [];
      documents.push(...answer);
    }
    return documents;
  };
