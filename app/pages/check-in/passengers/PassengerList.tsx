import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import Card from '#/components/layout/card/Card';
import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import { DocumentCorrectionText } from '#/components/trip/DocumentCorrectionText';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showPasses } from '#/flows/actions/legActions';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { AppDispatch } from '#/store/asyncActions';

import { InfantCompanionLink } from './InfantCompanionLink';
import type { PassengerSelectionData } from './loadPassengerSelection';
import { PassengerRow } from './PassengerRow';
import { UnverifiedDocuments } from './UnverifiedDocuments';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  cart: CartPNR;
  restricted: PassengerSelectionData['restricted'];
  order: PassengerSelectionData['order'];
  isManageBooking: boolean;
  componentId: string;
  onSelect: (traveler: BookedTraveler, isSelected: boolean) => void;
}

export const PassengerList = (props: Props) => {
  const { pnr, leg, cart, restricted, order, isManageBooking, componentId, onSelect } = props;
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const travelers = cart
    .getAllTravelers()
    .toArray()
    .sort((a, b) => order.indexOf(a.id) - order.indexOf(b.id));

  const codes = { pnrCode: pnr.pnrCode, legCode: leg.legCode };
  const openBoardingPass = ({ ticketNumber }: BookedTraveler) =>
    dispatch(
      showPasses(codes, () =>
        NavigationService.push(componentId, {
          screen: ScreenNames.MY_TRIPS_CHECK_IN_BOARDING_PASS,
          passProps: { ...codes, firstTicketNumber: ticketNumber },
        }),
      ),
    );

  return (
    <>
      <UnverifiedDocuments pnr={pnr} legCode={leg.legCode} isManageBooking={isManageBooking} />
      <Card padding={0} style={styles.list}>
        <View style={styles.rows}>
          {travelers.map((traveler) => (
            <PassengerRow
              key={traveler.id}
              leg={leg}
              traveler={traveler}
              restriction={restricted.get(traveler.id ?? '')}
              isAlwaysSelected={isManageBooking}
              areSelectedTogether={Boolean(pnr.osiStaffPs2Sa2)}
              lacksTravelData={Boolean(pnr.tsaRequired)}
              onSelect={onSelect}
              onOpenBoardingPass={() => openBoardingPass(traveler)}
            />
          ))}
        </View>
      </Card>
      {!isManageBooking && <InfantCompanionLink travelers={travelers} />}
      <DocumentCorrectionText {...{ leg, travelers }} />
      {pnr.osiStaffPs2Sa2 && travelers.some(({ checkinStatus }) => !checkinStatus) && (
        <Notice>{t('NATIVE_CKI_APP_MANDATORY_CKI_TWOPAXS_EMPLOYEE_BENEFIT')}</Notice>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  list: { overflow: 'hidden' },
  rows: { marginBottom: -StyleSheet.hairlineWidth },
});
