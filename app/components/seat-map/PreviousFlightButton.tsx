import { ButtonGeneral } from '#/components/controls/button-general';
import { useTexts } from '#/components/text';

/** The way back from a flight without seats to choose. Missing on the first flight. */
export const PreviousFlightButton = ({ onPress }: { onPress?: () => void }) => {
  const t = useTexts();
  return onPress ? (
    <ButtonGeneral size="big" type="outline" color="QV_LIGHT_BLUE" onPress={onPress}>
      {t('TRANSACT_PREVIOUS_FLIGHT')}
    </ButtonGeneral>
  ) : null;
};
