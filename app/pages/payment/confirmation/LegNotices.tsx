import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Link from '#/components/controls/link/Link';
import Card from '#/components/layout/card/Card';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { Notice } from '#/components/page/Notice';
import { Text, useTranslations } from '#/components/text';
import { BoardingTerminalChange } from '#/components/trip/BoardingTerminalChange';
import { LegBridgePass } from '#/components/trip/bridge-pass/LegBridgePass';
import { DocumentNotices } from '#/components/trip/document-notices/DocumentNotices';
import { useAirportAdvice } from '#/components/trip/useAirportAdvice';
import { WheelchairNotice } from '#/components/trip/WheelchairNotice';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getTravelersAtAirport } from '#/models/trips/restrictedServices';
import { useScreenId } from '#/platform/navigation';
import { openUrl } from '#/platform/open-url';
import { hasDeclarationFor } from '#/reducers/attestation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { CompanyGreeting } from './CompanyGreeting';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  cart?: CartPNR;
  /** In check-in, the page has already named the travelers who can't board. */
  isCheckIn: boolean;
  hasCheckedIn: boolean;
}

/** Shown first, because travelers can't board without the card. */
const TouristCard = () => {
  const t = useTranslations();
  const [isRead, setIsRead] = useState(false);
  if (isRead) return null;
  return (
    <OverlayModalWrapper
      visible
      showClose={false}
      icon="WARNING"
      title={t('NATIVE_TIMATIC_HAVANA_IMPORTANT_ANNOUNCEMENT')}
    >
      <View style={styles.notice}>
        <Text variant="strong">{t('NATIVE_TIMATIC_HAVANA_TOURIST_CARD_TO_ABORT')}</Text>
        <Text>{t('NATIVE_TIMATIC_HAVANA_ACQUIRE_DOCUMENT')}</Text>
        <SectionSeparator />
        <ButtonGeneral size="big" onPress={() => setIsRead(true)}>
          {t('NATIVE_BUTTON_OK')}
        </ButtonGeneral>
      </View>
    </OverlayModalWrapper>
  );
};

const SecurityNotice = ({ leg }: Pick<Props, 'leg'>) => {
  const t = useTranslations();
  const advice = useAirportAdvice(leg, 'getPass');
  const dispatch = useDispatch<AppDispatch>();
  const learnMore = () => {
    dispatch(TrackingActions.trackEventTSALearnMoreClick());
    return openUrl(t('NATIVE_TSAREQUIRE_LEAR_MORE_URL'));
  };
  return (
    <Notice
      kind="warning"
      title={advice}
      action={{ label: t('NATIVE_TSAREQUIRE_LEAR_MORE'), onPress: learnMore }}
    >
      <Markdown>{t('NATIVE_TSAREQUIRE_WARNING')}</Markdown>
    </Notice>
  );
};

export const LegNotices = ({ pnr, leg, cart, isCheckIn, hasCheckedIn }: Props) => {
  const t = useTranslations();
  const componentId = useScreenId();
  const hasDeclarations = useSelector(
    (state: RootState) =>
      isCheckIn &&
      hasDeclarationFor(state, pnr.pnrCode, leg.legCode) &&
      state.attestation.declarations.length > 0,
  );
  const change = leg.getTerminalChangeAndLayoverTime();
  const [arrivalTerminal, departureTerminal] = change?.terminalChange ?? [];
  return (
    <>
      {cart?.toHavana && <TouristCard />}
      {pnr.tsaRequired && hasCheckedIn && <SecurityNotice leg={leg} />}
      <DocumentNotices pnr={pnr} leg={leg} listsRefusedTravelers={!isCheckIn} />
      <WheelchairNotice leg={leg} travelers={cart ? getTravelersAtAirport(cart) : []} />
      {change && arrivalTerminal && departureTerminal && (
        <Card padding={0}>
          <BoardingTerminalChange
            arrivalTerminal={arrivalTerminal}
            departureTerminal={departureTerminal}
            layoverTime={change.layoverTime}
            landsAt={change.landsAt}
            flights={leg.segments}
          />
        </Card>
      )}
      <LegBridgePass pnr={pnr} leg={leg} bannerType="CONFIRMATION" />
      {hasDeclarations && (
        <Link
          onPress={() =>
            NavigationService.push(componentId, {
              screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_PASSENGER_DECLARATION_EXPORT,
            })
          }
        >
          {t('NATIVE_ATTESTATION_PASSENGER_DECLARATION_EXPORT_TITLE')}
        </Link>
      )}
      {pnr.corporateRecognition && <CompanyGreeting company={pnr.corporateRecognition} />}
    </>
  );
};

const styles = StyleSheet.create({ notice: { gap: 16, padding: 20 } });
