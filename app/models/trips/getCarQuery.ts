import { getAge } from '#/models/person/getAge';
import ages from '#/static/seeds/ages.json';
import type { WallClock } from './dates';
import { isRoundTrip } from './itinerary';
import type { PNRUIModel } from './PNRUIModel';

const DEFAULT_DRIVER_AGE = 53;

/** Minutes between the arrival and the pick-up, and between the drop-off and the return flight. */
const MARGINS = {
  international: { pickUp: 90, dropOff: 180 },
  domestic: { pickUp: 60, dropOff: 120 },
};

const formatRentalTime = (time: WallClock): string => `${time.format('YYYY-MM-DDTHH:mm:ss')}Z`;

export const getCarQuery = (
  pnr: PNRUIModel,
  { language, storefront }: { language: string; storefront: string },
) => {
  const legs = pnr.getAllLegs();
  const [outbound, inbound] = legs;
  const { arrivalDateTime, arrivalAirportCode } = outbound ?? {};
  const { departureDateTime } = inbound ?? {};
  if (!isRoundTrip(legs) || !arrivalDateTime || !departureDateTime) return undefined;
  const [driver] = pnr.getTravelers();
  const age = getAge(driver?.dateOfBirth) ?? DEFAULT_DRIVER_AGE;
  const { pickUp, dropOff } =
    MARGINS[outbound!.isInternationalFlight() ? 'international' : 'domestic'];
  return {
    lang: language,
    driverAge: age < ages.grownUpAge ? DEFAULT_DRIVER_AGE : age,
    driverCountryCode: driver?.countryOfResidence || storefront,
    pickUpDateTime: formatRentalTime(arrivalDateTime.add(pickUp, 'minute')),
    dropOffDateTime: formatRentalTime(departureDateTime.subtract(dropOff, 'minute')),
    pickUpLocationCode: arrivalAirportCode!,
    dropOffLocationCode: arrivalAirportCode!,
  };
};
