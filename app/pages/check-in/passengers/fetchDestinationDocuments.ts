import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { MigrationDoc } from '#/services/CmsService';
import { retrieveMigrationDocs } from '#/store/api/contentActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { getLanguage } from '#/store/sessionSelectors';

/**
 * Returns the requirements of each country of arrival, in the order of the leg. The list is empty
 * for a domestic leg. It is also empty if one of the records cannot be loaded: the screen then
 * shows a general text.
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
      const response = await restrictDispatch(dispatch, { showsFailure: false })(
        retrieveMigrationDocs(getLanguage(state), country),
      );
      if (isFailure(response) || !Array.isArray(response)) return [];
      documents.push(...response);
    }
    return documents;
  };
