import { memo, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Touchable } from '#/components/controls/touchable';
import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { CashReferences } from '#/components/payment/CashReferences';
import { Folding } from '#/components/page/motion/Folding';
import { Moving } from '#/components/page/motion/Moving';
import { Text, useTexts } from '#/components/text';
import { HeldTrip } from '#/components/trip/held-trip';
import { useWholeTrip } from '#/components/trip/member-trips/useWholeTrip';
import { colors } from '#/config/theme';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { focusOn } from '#/platform/focus';
import { useFirstSight } from '#/platform/navigation';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalisationActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getPurchaseStatus, usePurchaseStatus } from '#/store/purchases/purchaseStatus';
import { checkIsSignedIn, getLanguage } from '#/store/sessionSelectors';
import { checkIsWhole } from '#/store/trips/readOpenedTrip';
import { getTripSummary } from '#/store/trips/tripSelectors';
import { useTimed } from '#/store/trips/useTimed';

import { TripFace } from '../shared/face/TripFace';
import { RemoveTripLink } from '../shared/RemoveTripLink';
import { Association } from './Association';
import { getTripBadge } from './getTripBadge';
import { Inset } from './Inset';
import { OpenTrip } from './OpenTrip';
import { TripChange } from './TripChange';

interface Props {
  pnr: PNRUIModel;
  isOpen: boolean;
  /** Of a trip that has just been added: whoever did so goes on here, and this is told. */
  onArrive?: () => void;
  onPress: (pnrCode: string) => void;
}

/** The legs slide in below the card's head, in milliseconds. */
const OPENING = 400;

const Badge = ({ pnr }: { pnr: PNRUIModel }) => {
  const t = useTexts();
  const badge = useTimed((state) =>
    getTripBadge(pnr, getPurchaseStatus(state, pnr.pnrCode), checkIsSignedIn(state)),
  );
  // Whether that is still to be done, the list of a member's trips does not tell.
  const isOpen = badge?.text === 'NATIVE_CHECK_IN_AVAILABLE';
  useWholeTrip(pnr, isOpen);
  if (!badge || (isOpen && !checkIsWhole(pnr))) return null;
  return (
    <View style={[styles.badge, { backgroundColor: colors[badge.ground] }]}>
      <Text variant="strong" tone={badge.tone}>
        {`• ${t(badge.text)}`}
      </Text>
    </View>
  );
};

/** A trip of the list. A press opens its legs; one that is not paid offers its payment instead. */
export const TripCard = memo(({ pnr, onArrive, onPress, ...props }: Props) => {
  const { pnrCode } = pnr;
  const language = useSelector(getLanguage);
  const summary = useSelector((state: RootState) => getTripSummary(state, pnr));
  const purchase = usePurchaseStatus(pnrCode);
  const isPaid = purchase.kind === 'paid';
  const association = useSelector(({ recentFFN }: RootState) =>
    recentFFN.find((each) => each.pnr === pnrCode),
  );
  // A link may lead to one that is not paid.
  const isOpen = props.isOpen && isPaid;
  const [isRemoving, setRemoving] = useState(false);
  const [leg] = pnr.getAllLegs();
  const face = useRef<View>(null);
  // A press on the card changes none of them.
  const badge = useMemo(() => <Badge pnr={pnr} />, [pnr]);
  const dispatch = useDispatch<AppDispatch>();
  useFirstSight(() => {
    void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.PAGINA_MYB }));
  });
  useEffect(() => {
    if (!onArrive) return;
    focusOn(face.current);
    onArrive();
  }, [onArrive]);

  return (
    <Card padding={0} style={[softShadow, isRemoving && styles.leaving]}>
      {association && <Association entry={association} pnr={pnr} />}
      <View role="heading" aria-level={2} style={styles.top}>
        <Touchable
          ref={face}
          aria-expanded={isPaid ? isOpen : undefined}
          disabled={isRemoving}
          onPress={isPaid ? () => onPress(pnrCode) : undefined}
          onPressOpacity={0.9}
          style={styles.face}
          testID={`TRIP_${pnrCode}`}
        >
          <TripFace
            badge={badge}
            isBelow={association !== undefined}
            isLapsed={purchase.kind === 'lapsed'}
            isOpen={isPaid ? isOpen : undefined}
            pnrCode={pnrCode}
            summary={summary}
          />
        </Touchable>
      </View>
      {/* Nobody who has not paid is owed another flight: that is told with the payment. */}
      {purchase.kind !== 'cancelled' && <TripChange {...{ pnr, summary, language, isOpen }} />}
      {!isPaid && leg && (
        <>
          <Inset>
            <HeldTrip pnrCode={pnrCode} legCode={leg.legCode} />
            {purchase.kind === 'held' && <CashReferences pnrCode={pnrCode} />}
          </Inset>
          <RemoveTripLink pnr={pnr} onWork={setRemoving} />
        </>
      )}
      {isPaid && (
        // Its legs are drawn before anybody asks for them, in time that nobody else needs.
        <Folding isFolded={!isOpen} unfoldsAtOnce>
          <Moving duration={OPENING} to={isOpen ? { opacity: 1 } : { opacity: 0, translateY: -80 }}>
            <OpenTrip pnr={pnr} onRemoving={setRemoving} />
          </Moving>
        </Folding>
      )}
    </Card>
  );
});

const styles = StyleSheet.create({
  leaving: { opacity: 0.4, pointerEvents: 'none' },
  badge: { paddingVertical: 3, paddingHorizontal: 12, borderRadius: 16 },
  /** The legs slide in from below it. */
  top: { zIndex: 1 },
  face: { borderRadius: 16 },
});
