import { Text, useTranslations } from '#/components/text';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { canAddDetails } from '#/models/trips/legOptions';

interface Props {
  leg: BookedLegUIModel;
  travelers: readonly BookedTraveler[];
}

/** The app cannot change the documents of travelers who have checked in. */
export const DocumentCorrectionText = ({ leg, travelers }: Props) => {
  const t = useTranslations();
  const isShown =
    canAddDetails(leg) &&
    travelers.some(
      ({ checkinStatus, travelDocument }) => checkinStatus && travelDocument.documentNumber,
    );
  return isShown && <Text tone="secondary">{t('NATIVE_DOCUMENT_CORRECTION')}</Text>;
};
