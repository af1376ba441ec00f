import { memo, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import Touchable from '#/components/controls/touchable/Touchable';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Collapsible } from '#/components/page/motion/Collapsible';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { Text, useTranslations } from '#/components/text';
import { HoldNotice } from '#/components/trip/hold/HoldNotice';
import { TripNotFoundNotice } from '#/components/trip/TripNotFoundNotice';
import { useLoadFullTrip } from '#/components/trip/member-trips/useLoadFullTrip';
import { colors } from '#/config/theme';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { focusOn } from '#/platform/focus';
import { useImpression } from '#/platform/navigation';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getPurchaseStatus, usePurchaseStatus } from '#/store/purchases/purchaseStatus';
import { checkIsSignedIn, getLanguage } from '#/store/sessionSelectors';
import { isFullyLoaded } from '#/store/trips/fetchMissingTripDetails';
import { getTripSummary } from '#/store/trips/tripSelectors';
import { useTimeAwareSelector } from '#/store/trips/useTimeAwareSelector';

import { TripOverview } from '../shared/overview/TripOverview';
import { RemoveTripLink } from '../shared/RemoveTripLink';
import { AssociationNotice } from './AssociationNotice';
import { getTripBadge } from './getTripBadge';
import { Inset } from './Inset';
import { TripLegs } from './TripLegs';
import { TripChangeNotice } from './TripChangeNotice';

interface Props {
  pnr: PNRUIModel;
  isOpen: boolean;
  /** Set for a trip that was just added. The card takes the focus, then calls this. */
  onFocused?: () => void;
  onPress: (pnrCode: string) => void;
}

const OPEN_DURATION_MS = 400;

const Badge = ({ pnr }: { pnr: PNRUIModel }) => {
  const t = useTranslations();
  const badge = useTimeAwareSelector((state) =>
    getTripBadge(pnr, getPurchaseStatus(state, pnr.pnrCode), checkIsSignedIn(state)),
  );
  // The member's trip list does not say who has checked in, so the full trip is loaded first.
  const isOpen = badge?.text === 'NATIVE_CHECK_IN_AVAILABLE';
  useLoadFullTrip(pnr, isOpen);
  if (!badge || (isOpen && !isFullyLoaded(pnr))) return null;
  return (
    <View style={[styles.badge, { backgroundColor: colors[badge.background] }]}>
      <Text variant="strong" tone={badge.tone}>
        {`• ${t(badge.text)}`}
      </Text>
    </View>
  );
};

export const TripCard = memo(({ pnr, onFocused, onPress, ...props }: Props) => {
  const { pnrCode } = pnr;
  const language = useSelector(getLanguage);
  const summary = useSelector((state: RootState) => getTripSummary(state, pnr));
  const purchase = usePurchaseStatus(pnrCode);
  const isPaid = purchase.kind === 'paid';
  const association = useSelector(({ recentFFN }: RootState) =>
    recentFFN.find((each) => each.pnr === pnrCode),
  );
  // A link may open a trip that is not paid.
  const isOpen = props.isOpen && isPaid;
  const [isRemoving, setIsRemoving] = useState(false);
  const [leg] = pnr.getAllLegs();
  const header = useRef<View>(null);
  const badge = useMemo(() => <Badge pnr={pnr} />, [pnr]);
  const dispatch = useDispatch<AppDispatch>();
  useImpression(() => {
    void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.PAGINA_MYB }));
  });
  useEffect(() => {
    if (!onFocused) return;
    focusOn(header.current);
    onFocused();
  }, [onFocused]);

  return (
    <Card padding={0} style={[softShadow, isRemoving && styles.leaving]}>
      {association && <AssociationNotice entry={association} pnr={pnr} />}
      <View role="heading" aria-level={2} style={styles.top}>
        <Touchable
          ref={header}
          aria-expanded={isPaid ? isOpen : undefined}
          disabled={isRemoving}
          onPress={isPaid ? () => onPress(pnrCode) : undefined}
          onPressOpacity={0.9}
          style={styles.face}
          testID={`TRIP_${pnrCode}`}
        >
          <TripOverview
            badge={badge}
            hasContentAbove={association !== undefined}
            isExpired={purchase.kind === 'expired'}
            isOpen={isPaid ? isOpen : undefined}
            pnrCode={pnrCode}
            summary={summary}
          />
        </Touchable>
      </View>
      {/*
       * Unpaid trips have no right to another flight, so their payment notice covers cancellations.
       */}
      {purchase.kind !== 'cancelled' && (
        <TripChangeNotice {...{ pnr, summary, language, isOpen }} />
      )}
      {/* The legs of an open card begin with this notice. */}
      {isPaid && !isOpen && pnr.needsLastName() && (
        <Inset>
          <TripNotFoundNotice pnrCode={pnrCode} />
        </Inset>
      )}
      {!isPaid && leg && (
        <>
          <Inset>
            <HoldNotice pnrCode={pnrCode} legCode={leg.legCode} />
          </Inset>
          <RemoveTripLink pnr={pnr} onRemovingChange={setIsRemoving} />
        </>
      )}
      {isPaid && (
        // The legs render in idle time before the user opens the card.
        <Collapsible isCollapsed={!isOpen} expandsInstantly>
          <TransitionView
            duration={OPEN_DURATION_MS}
            to={isOpen ? { opacity: 1 } : { opacity: 0, translateY: -80 }}
          >
            <TripLegs pnr={pnr} onRemovingChange={setIsRemoving} />
          </TransitionView>
        </Collapsible>
      )}
    </Card>
  );
});

const styles = StyleSheet.create({
  leaving: { opacity: 0.4, pointerEvents: 'none' },
  badge: { paddingVertical: 3, paddingHorizontal: 12, borderRadius: 16 },
  top: { zIndex: 1 },
  face: { borderRadius: 16 },
});
