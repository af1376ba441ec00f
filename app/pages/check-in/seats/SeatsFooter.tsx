import { useDispatch, useSelector } from 'react-redux';

import type { useSeatChoice } from '#/components/seat-map';
import { type StepControl, StepFooter } from '#/components/step';
import { useTexts } from '#/components/text';
import { metrics } from '#/config/theme';
import { trackContinueToReviewAndPayEvent } from '#/store/seatmapActions';
import { checkIsSignedIn, getStorefront } from '#/store/sessionSelectors';

import { SignInForPoints } from '../shared/SignInForPoints';
import { hasPointsForSeats } from './pointsForSeats';
import type { Party } from './useParty';
import type { useSeatActions } from './useSeatActions';

interface Props {
  step: StepControl;
  choice: ReturnType<typeof useSeatChoice>;
  party: Party;
  actions: ReturnType<typeof useSeatActions>;
}

/** What the chosen seats cost, and the way on. */
export const SeatsFooter = ({ step, choice, party, actions }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch();
  const sellsForPoints = hasPointsForSeats(useSelector(getStorefront), step);
  const isGuest = !useSelector(checkIsSignedIn);
  const { isSeated, money, points } = party;
  const hasPrice = money > 0 || points > 0;
  const skip = () => {
    dispatch(trackContinueToReviewAndPayEvent());
    return actions.finish();
  };
  return (
    <StepFooter
      priceTitle={t('NATIVE_SEAT_SELECTION_SEAT_COST')}
      price={{ money, points, tone: isSeated ? undefined : 'urgent' }}
      button={{
        text: t(
          choice.isFinalSegment
            ? 'NATIVE_SEAT_SELECTION_CONTINUE'
            : 'NATIVE_SEAT_SELECTION_NEXT_FLIGHT',
        ),
        isDisabled: !isSeated,
        onPress: actions.goOn,
      }}
      otherButton={
        choice.segmentIndex > 0
          ? { text: t('TRANSACT_PREVIOUS_FLIGHT'), onPress: actions.goBack }
          : undefined
      }
      link={
        isSeated
          ? undefined
          : {
              text: t('NATIVE_BOOKING_SEAT_SELECTION_CONTINUE_WITHOUT_SELECTION'),
              onPress: skip,
            }
      }
    >
      {sellsForPoints && isGuest && (hasPrice || !metrics.isLow) && <SignInForPoints />}
    </StepFooter>
  );
};
