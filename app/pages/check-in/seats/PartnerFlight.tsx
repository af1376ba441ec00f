import { ButtonGeneral } from '#/components/controls/button-general';
import { PageMessage } from '#/components/page/PageMessage';
import { PreviousFlightButton } from '#/components/seat-map';
import { useTexts } from '#/components/text';

interface Props {
  /** The two airports. */
  route: string;
  onGoOn: () => unknown;
  /** Missing on the first flight. */
  onPreviousFlightPress?: () => void;
}

/** Stands in place of the map where another airline flies, which gives the seats itself. */
export const PartnerFlight = ({ route, onGoOn, onPreviousFlightPress }: Props) => {
  const t = useTexts();
  return (
    <PageMessage
      icon="SEAT"
      title={t('NATIVE_SEAT_SELECTION_THIRD_PARTY_TITLE')}
      text={t('NATIVE_SEAT_SELECTION_THIRD_PARTY_DESCRIPTION', { segment: route })}
    >
      <ButtonGeneral size="big" onPress={onGoOn}>
        {t('NATIVE_SEAT_SELECTION_CONTINUE')}
      </ButtonGeneral>
      <PreviousFlightButton onPress={onPreviousFlightPress} />
    </PageMessage>
  );
};
