import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { useTexts } from '#/components/text';
import { describeHold } from '#/components/trip/held-trip/describeHold';
import { NavigationService } from '#/config/NavigationService';
import { showBookingTab } from '#/config/showBookingTab';
import { usePurchaseStatus } from '#/store/purchases/purchaseStatus';

/** The time to pay a held trip has run out, perhaps while somebody types their card: a new search is the way on. */
export const LapsedHold = ({ pnrCode }: { pnrCode: string }) => {
  const t = useTexts();
  const { title, text, action } = describeHold(usePurchaseStatus(pnrCode));
  const search = async () => {
    showBookingTab();
    await NavigationService.dismissAllModals();
  };
  return (
    <OverlayWarning
      visible={action === 'book'}
      title={t(title)}
      description={t(text)}
      buttonRed={t('NATIVE_HOME_PNR_ONHOLD_BOOK')}
      actionRedButton={search}
    />
  );
};
