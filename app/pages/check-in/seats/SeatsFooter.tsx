import { useDispatch, useSelector } from 'react-redux';

import type { useSeatSelection } from '#/components/seat-map';
import { type StepControl, StepFooter } from '#/components/step';
import { useTranslations } from '#/components/text';
import { metrics } from '#/config/theme';
import { trackContinueToReviewAndPayEvent } from '#/store/cart/seatmapActions';
import { checkIsSignedIn, getStorefront } from '#/store/sessionSelectors';

import { SignInForPoints } from '../shared/SignInForPoints';
import type { SeatNotice } from './getFareNotice';
import { canPaySeatsWithPoints } from './seatPoints';
import type { TravelerSeats } from './useTravelerSeats';
import type { useSeatActions } from './useSeatActions';

interface Props {
  step: StepControl;
  selection: ReturnType<typeof useSeatSelection>;
  travelerSeats: TravelerSeats;
  actions: ReturnType<typeof useSeatActions>;
  dismissedNotices: readonly SeatNotice[];
  onDismissNotices: (notice: SeatNotice) => void;
}

export const SeatsFooter = (props: Props) => {
  const { step, selection, travelerSeats, actions, dismissedNotices, onDismissNotices } = props;
  const t = useTranslations();
  const dispatch = useDispatch();
  const sellsForPoints = canPaySeatsWithPoints(useSelector(getStorefront), step);
  const isGuest = !useSelector(checkIsSignedIn);
  const offersSignIn = sellsForPoints && isGuest && !dismissedNotices.includes('sign-in');
  const { hasEveryoneSeat, cost } = travelerSeats;
  const hasPrice = cost.money > 0 || cost.points > 0;
  const skip = () => {
    dispatch(trackContinueToReviewAndPayEvent());
    return actions.finish();
  };
  return (
    <StepFooter
      priceTitle={t('NATIVE_SEAT_SELECTION_SEAT_COST')}
      price={{ ...cost, tone: hasEveryoneSeat ? undefined : 'error' }}
      button={{
        text: t(
          selection.isFinalSegment
            ? 'NATIVE_SEAT_SELECTION_CONTINUE'
            : 'NATIVE_SEAT_SELECTION_NEXT_FLIGHT',
        ),
        isDisabled: !hasEveryoneSeat,
        onPress: actions.goToNextFlight,
      }}
      otherButton={
        selection.segmentIndex > 0
          ? { text: t('TRANSACT_PREVIOUS_FLIGHT'), onPress: actions.goToPreviousFlight }
          : undefined
      }
      link={
        hasEveryoneSeat
          ? undefined
          : {
              text: t('NATIVE_BOOKING_SEAT_SELECTION_CONTINUE_WITHOUT_SELECTION'),
              onPress: skip,
            }
      }
    >
      {offersSignIn && (hasPrice || !metrics.isLow) && (
        <SignInForPoints onClose={() => onDismissNotices('sign-in')} />
      )}
    </StepFooter>
  );
};
