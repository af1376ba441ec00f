import type { BookedTraveler } from './BookedTraveler';
import { isInfant } from './CartSummary';

type Detail = (traveler: BookedTraveler) => unknown;

const email: Detail = (traveler) => traveler.email;
const phone: Detail = ({ phones }) => String(phones?.items[0]?.number ?? '');
const contact: Detail = ({ emergencyContact: one, declinedEmergencyContact }) =>
  [
    ...[one.firstName, one.lastName, one.relationship, one.phone?.number],
    Boolean(declinedEmergencyContact),
  ].join();
const address: Detail = ({ destinationAddress: { addressOne, addressTwo, ...place } }) =>
  [addressOne, addressTwo, place.city, place.state, place.zipCode, place.finalDestination].join();

const shareAddress = (
  traveler: BookedTraveler,
  former: BookedTraveler,
  first: BookedTraveler,
): BookedTraveler => {
  const { destinationForAllPax: isForAll, destinationAddress } = first;
  const isNew = isForAll && !former.destinationForAllPax && destinationAddress.city;
  if (!isNew && address(traveler) !== address(former)) return traveler;
  if (isForAll) return traveler.change({ destinationAddress });
  return former.destinationForAllPax ? traveler.change({ destinationAddress: {} }) : traveler;
};

/** A first traveller who names nobody declines for those who have said nothing yet. */
const shareContact = (
  traveler: BookedTraveler,
  former: BookedTraveler,
  first: BookedTraveler,
): BookedTraveler => {
  const { emergencyContactForAllPax: isForAll, emergencyContact } = first;
  const { declinedEmergencyContact } = first;
  const isNew = isForAll && !former.emergencyContactForAllPax && emergencyContact.lastName;
  if (!isNew && contact(traveler) !== contact(former)) return traveler;
  if (isForAll) return traveler.change({ emergencyContact, declinedEmergencyContact });
  return former.emergencyContactForAllPax || !traveler.emergencyContact.lastName
    ? traveler.change({ emergencyContact: {}, declinedEmergencyContact })
    : traveler;
};

/** Children live with the first traveller, and who travels together mostly returns together. */
const followHome = (
  traveler: BookedTraveler,
  former: BookedTraveler,
  first: BookedTraveler,
): BookedTraveler => {
  const [home, day] = [former.countryOfResidence, former.timaticInfo?.returnDate];
  const follow = (country?: string | null, stay?: BookedTraveler['timaticInfo']) => ({
    ...(home && country === home && { passportResidence: first.countryOfResidence }),
    ...(day && stay?.returnDate === day && { returnDate: first.timaticInfo?.returnDate }),
  });
  const childsHome = traveler.paxType === 'CHILD' ? traveler.countryOfResidence : undefined;
  return traveler
    .updateTravelerModel(follow(childsHome, traveler.timaticInfo))
    .updateTravelerWithInfant(
      follow(traveler.infantCountryOfResidence, traveler.infantTimaticInfo),
    );
};

/**
 * Whoever has the same as the first traveller had has it corrected with theirs; whoever has told something of their own
 * keeps it. Only an address or a contact that is newly given for all replaces that, too.
 */
export const updatePartialTravelerModel = (
  traveler: BookedTraveler,
  former: BookedTraveler,
  first: BookedTraveler,
): BookedTraveler => {
  if (traveler === first || isInfant(traveler)) return followHome(traveler, former, first);
  const follows = (detail: Detail) =>
    Boolean(detail(former)) && detail(former) === detail(traveler) && Boolean(detail(first));
  const reached = traveler.change({
    ...(follows(email) && { email: first.email }),
    ...(follows(phone) && { phones: first.phones }),
  });
  const shared = shareContact(shareAddress(reached, former, first), former, first);
  return followHome(shared, former, first);
};
