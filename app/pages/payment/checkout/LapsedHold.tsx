import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { useTexts } from '#/components/text';
import { describeHold } from '#/components/trip/held-trip/describeHold';
import { NavigationService } from '#/config/NavigationService';
import { showBookingTab } from '#/config/showBookingTab';
import { getHoursLeft } from '#/models/trips/onHold';
import { getTripStatus } from '#/store/trips/tripStatus';
import { useTimed } from '#/store/trips/useTimed';

/** The time to pay a held trip has run out, perhaps while somebody types their card: a new search is the way on. */
export const LapsedHold = ({ pnrCode }: { pnrCode: string }) => {
  const t = useTexts();
  const hold = useTimed((state) => {
    const status = getTripStatus(state, pnrCode);
    return { pnrStatus: status.pnrStatus, hoursLeft: getHoursLeft(status) };
  });
  const { title, text, button, action } = describeHold({
    ...hold,
    manageStatus: 'OPEN',
    isMember: true,
  });
  const search = async () => {
    showBookingTab();
    await NavigationService.dismissAllModals();
  };
  return (
    <OverlayWarning
      visible={action === 'book'}
      title={t(title)}
      description={t(text)}
      buttonRed={t(button)}
      actionRedButton={search}
    />
  );
};
