import { ButtonGeneral } from '#/components/controls/button-general';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';

export const openPreviousTrips = () =>
  NavigationService.showModal({ screen: ScreenNames.PREVIOUS_TRIPS });

/** Leads to the trips that are over, if there are any. */
export const PreviousTripsButton = ({ count }: { count: number }) => {
  const t = useTexts();
  return count > 0 ? (
    <ButtonGeneral color="QV_LIGHT_BLUE" onPress={openPreviousTrips} size="big" type="outline">
      {`${t('NATIVE_VIEW_PREVIOUS_TRIPS')} (${count})`}
    </ButtonGeneral>
  ) : (
    <Text tone="quiet" center>
      {t('NATIVE_NO_PREVIOUS_TRIPS')}
    </Text>
  );
};
