import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { canAddDetails } from '#/models/trips/legOptions';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getTravelersAtAirport } from '#/models/trips/restrictedServices';
import { openUrl } from '#/platform/open-url';
import { UrlsManager } from '#/services/website/UrlsManager';
import checkInHours from '#/static/seeds/checkInHours.json';
import { useConfig } from '#/store/storeHooks';

import { RestrictedServiceText } from '../RestrictedServiceText';
import { useAirportAdvice } from '../useAirportAdvice';
import { WheelchairNotice } from '../WheelchairNotice';
import { StatusBanner } from './StatusBanner';
import { useNextStep } from './useNextStep';

export const CheckInNotice = ({ pnr, leg }: { pnr: PNRUIModel; leg: BookedLegUIModel }) => {
  const t = useTranslations();
  const step = useNextStep(pnr, leg);
  const advice = useAirportAdvice(leg, 'checkIn');
  const { language, storefront } = useConfig();
  const cart = pnr.getCartForLeg(leg.legCode);
  const wheelchairNotice = cart && canAddDetails(leg) && (
    <WheelchairNotice leg={leg} travelers={getTravelersAtAirport(cart)} />
  );
  switch (step.kind) {
    case 'standbyTooEarly':
      return (
        <Notice>{t('NATIVE_PASSENGER_DETAILS_TOO_EARLY', { hours: checkInHours.standBy })}</Notice>
      );
    case 'standByListFull':
      return (
        <Notice
          kind="warning"
          action={{
            label: t('NATIVE_WAITINGLIST_CALL'),
            onPress: () =>
              openUrl(UrlsManager.getInstance().resolveSelfServiceUrl(language, storefront) ?? ''),
          }}
        >
          {t('NATIVE_WAITINGLIST_FULL')}
        </Notice>
      );
    case 'unconfirmed':
      return <StatusBanner />;
    case 'checkInAtCounter':
      return (
        <Notice kind="warning" title={advice}>
          {step.services.map((service) => (
            <RestrictedServiceText key={service.ssrCode} service={service} />
          ))}
        </Notice>
      );
    case 'passesAtCounter':
      return <Notice>{t('NATIVE_TSAREQUIRE_HOME_SLIDE')}</Notice>;
    case 'passes':
      if (step.atCounter.length === 0) return wheelchairNotice;
      return (
        <Notice
          kind="warning"
          title={t('NATIVE_CHECKIN_CONFIRMATION_WAITING', { names: step.atCounter.join(', ') })}
        >
          {advice}
        </Notice>
      );
    default:
      return wheelchairNotice;
  }
};
