import Link from '#/components/controls/link/Link';
import { useTranslations } from '#/components/text';
import { useCallAirlineAction } from '#/components/trip/useCallAirlineAction';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';

/** An infant checks in with their adult, and only the airline can assign them to another one. */
export const InfantCompanionLink = ({ travelers }: { travelers: readonly BookedTraveler[] }) => {
  const t = useTranslations();
  const callAction = useCallAirlineAction();
  const deselectedTraveler = travelers.find(
    ({ hasInfant, checkinStatus, isEligibleToCheckin, isSelectedToCheckin }) =>
      hasInfant && !checkinStatus && isEligibleToCheckin && !isSelectedToCheckin,
  );
  return (
    deselectedTraveler && (
      <Link underline onPress={callAction.onPress}>
        {t('NATIVE_PASSENGER_DETAILS_INFANT_COMPANION', {
          name: deselectedTraveler.infantFirstName ?? '',
        })}
      </Link>
    )
  );
};
