import { ButtonGeneral } from '#/components/controls/button-general';
import { PageMessage } from '#/components/page/PageMessage';
import { useTexts } from '#/components/text';

interface Props {
  /** The two airports. */
  route: string;
  onGoOn: () => unknown;
}

/** Stands in place of the map where another airline flies, which gives the seats itself. */
export const PartnerFlight = ({ route, onGoOn }: Props) => {
  const t = useTexts();
  return (
    <PageMessage
      icon="SEAT"
      title={t('NATIVE_SEAT_SELECTION_THIRD_PARTY_TITLE')}
      text={t('NATIVE_SEAT_SELECTION_THIRD_PARTY_DESCRIPTION', { segment: route })}
    >
      <ButtonGeneral onPress={onGoOn}>{t('NATIVE_SEAT_SELECTION_CONTINUE')}</ButtonGeneral>
    </PageMessage>
  );
};
