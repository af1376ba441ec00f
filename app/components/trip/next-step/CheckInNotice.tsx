import { useDispatch } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import { startCheckIn } from '#/flows/actions/legActions';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getHasLegTakenOfOrFlown, hasLastFlightLeft } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getIsAnyUserCheckedIn, getRemainingTravelers } from '#/models/trips/travelerCheckin';
import { useScreenId } from '#/platform/navigation';
import { openUrl } from '#/platform/open-url';
import { UrlsManager } from '#/services/website/UrlsManager';
import checkInHours from '#/static/seeds/checkInHours.json';
import type { AppDispatch } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import { getPartnerNotice, PartnerCheckIn } from '../partner-check-in';
import { useAirportAdvice } from '../useAirportAdvice';
import { useCallAirlineAction } from '../useCallAirlineAction';
import { WheelchairNotice } from '../WheelchairNotice';
import { CounterReasonLink } from './CounterReasonLink';
import { StatusBanner } from './StatusBanner';
import { useNextStep } from './useNextStep';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
}

/** Tells the travelers where they get their passes if the app has none for them. */
const StepNotice = ({ pnr, leg }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const step = useNextStep(pnr, leg);
  const checkInAdvice = useAirportAdvice(leg, 'checkIn');
  const passAdvice = useAirportAdvice(leg, 'getPass');
  const callAction = useCallAirlineAction();
  const market = useConfig();
  const { pnrCode } = pnr;
  const addDocumentAction = {
    label: t('NATIVE_TIMATIC_ADD_PAPER'),
    onPress: () => dispatch(startCheckIn({ componentId, pnrCode, legCode: leg.legCode })),
  };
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
              openUrl(
                UrlsManager.getInstance().resolveSelfServiceUrl(
                  market.language,
                  market.storefront,
                ) ?? '',
              ),
          }}
        >
          {t('NATIVE_WAITINGLIST_FULL')}
        </Notice>
      );
    case 'unconfirmed':
      return <StatusBanner />;
    case 'partner': {
      const notice = getPartnerNotice(leg, { ...market, pnrCode });
      return notice && <PartnerCheckIn {...notice} />;
    }
    case 'showDocuments':
      return (
        <Notice kind="warning" title={checkInAdvice} action={addDocumentAction}>
          {t('NATIVE_TIMATIC_COUNTER_CHECKS')}
        </Notice>
      );
    case 'checkInAtCounter':
      return (
        <Notice kind="warning" title={checkInAdvice}>
          {step.reasons.map((reason) => (
            <CounterReasonLink key={reason.service.ssrCode} {...reason} />
          ))}
        </Notice>
      );
    case 'tooLate':
      return <Notice kind="warning" title={checkInAdvice} action={callAction} />;
    case 'passesAtCounter': {
      const names = step.lackingDocuments.join(', ');
      return names ? (
        <Notice kind="warning" title={passAdvice} action={addDocumentAction}>
          {t('NATIVE_TRAVEL_DOCUMENTS_MISSING', { names })}
        </Notice>
      ) : (
        <Notice kind="warning" title={passAdvice} />
      );
    }
    case 'checkIn':
    case 'passes':
      return (
        step.atCounter.length > 0 && (
          <Notice kind="warning" title={step.atCounter.join(', ')}>
            {checkInAdvice}
          </Notice>
        )
      );
    default:
      return null;
  }
};

/** The airline cancels the next legs of travelers who miss one. */
const MissedLegNotice = ({ pnr, leg }: Props) => {
  const t = useTranslations();
  const callAction = useCallAirlineAction();
  const { kind } = useNextStep(pnr, leg);
  return (
    kind === 'missed' && (
      <Notice kind="warning" title={t('NATIVE_TRIP_PREVIOUS_LEG_MISSED')} action={callAction} />
    )
  );
};

/** Everything that the travelers of a leg have to do at the airport before they board. */
export const CheckInNotice = ({ pnr, leg }: Props) => {
  const { atCounter } = getRemainingTravelers(pnr, leg);
  const travelers = pnr.getCartForLeg(leg.legCode)?.getAllTravelers().toArray() ?? [];
  const legs = pnr.getAllLegs();
  const previous = legs[legs.findIndex(({ legCode }) => legCode === leg.legCode) - 1];
  const isUsed = getHasLegTakenOfOrFlown(leg) || getIsAnyUserCheckedIn(pnr, leg.legCode);
  return (
    <>
      {previous && !isUsed && <MissedLegNotice pnr={pnr} leg={previous} />}
      <StepNotice pnr={pnr} leg={leg} />
      {!hasLastFlightLeft(leg) && (
        <WheelchairNotice
          leg={leg}
          travelers={travelers.filter((traveler) => !atCounter.includes(traveler))}
        />
      )}
    </>
  );
};
