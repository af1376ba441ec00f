import { StyleSheet, View } from 'react-native';

import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import {
  getServicePage,
  getSsrRestrictedTravelers,
  isForCounter,
} from '#/models/trips/restrictedServices';
import { getIsLegCheckinAvailable } from '#/models/trips/travelerCheckin';
import { openAddress } from '#/platform/open-address';
import checkInHours from '#/static/seeds/checkInHours.json';
import { useConfig } from '#/store/storeHooks';

import { useNextStep } from './useNextStep';

/** Why the counter checks the travellers in, and what to bring. */
const CounterNotices = ({ pnr }: { pnr: PNRUIModel }) => {
  const t = useTexts();
  const market = useConfig();
  const services = getSsrRestrictedTravelers(pnr);
  return (
    <View style={styles.notices}>
      {[...new Map(services.map((service) => [service.title, service])).values()].map((service) => {
        const page = getServicePage(service, market);
        const label = t('NATIVE_CKI_APP_MSG_MORE_INFO_LINK');
        return (
          <Notice
            key={service.title}
            title={t('NATIVE_CKI_APP_MSG_PRETITLE_NO_CKI')}
            action={page ? { label, onPress: () => openAddress(page) } : undefined}
          >
            {`${t(service.title)}\n${t(service.description)}`}
          </Notice>
        );
      })}
    </View>
  );
};

/** Why nobody can check in here right now, and when or where they can. */
export const CheckInNotice = ({ pnr, leg }: { pnr: PNRUIModel; leg: BookedLegUIModel }) => {
  const t = useTexts();
  const step = useNextStep(pnr, leg);
  switch (step.kind) {
    case 'checkInAtCounter':
      return <CounterNotices pnr={pnr} />;
    case 'tooEarly':
      return (
        <Notice>{t('NATIVE_PASSENGER_DETAILS_TOO_EARLY', { hours: checkInHours.standBy })}</Notice>
      );
    case 'held':
      return (
        <Notice title={t('NATIVE_CHECKIN_HELD_STATUS_BANNER_TITLE').trim()}>
          {t('NATIVE_CHECKIN_HELD_STATUS_BANNER_CONTENT')}
        </Notice>
      );
    case 'closed':
      return <Notice kind="warning">{t('NATIVE_NO_BOARDING_PASS_CLOSED_MESSAGE')}</Notice>;
    case 'passes':
      if (step.late.length > 0) {
        return (
          <Notice
            kind="warning"
            title={t('NATIVE_CHECKIN_CONFIRMATION_WAITING', { names: step.late.join(', ') })}
          >
            {t('NATIVE_NO_BOARDING_PASS_CLOSED_MESSAGE')}
          </Notice>
        );
      }
      return (
        getIsLegCheckinAvailable(pnr, leg) &&
        isForCounter(pnr, leg.legCode) && <CounterNotices pnr={pnr} />
      );
    default:
      return null;
  }
};

const styles = StyleSheet.create({ notices: { gap: 12 } });
