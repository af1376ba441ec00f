import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { softShadow } from '#/components/layout/card/softShadow';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { getTimeToNextAvailableLeg } from '#/models/trips/nextLeg';
import { getLanguage } from '#/store/sessionSelectors';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';
import { useTimeAwareSelector } from '#/store/trips/useTimeAwareSelector';

interface Heights {
  list: number;
  content: number;
}

export interface TripListFloatingBarsHandle {
  setHeights: (heights: Partial<Heights>) => void;
  setScrollOffset: (offset: number) => void;
  setVisibleTrip: (pnrCode: string) => void;
}

const DURATION_MS = 200;
/** The bar appears a little before the button disappears. */
const BAR_MIN_OFFSET = 40;
const BUTTON_MAX_OFFSET = 50;

interface Props {
  ref: Ref<TripListFloatingBarsHandle>;
  /** Shown at the start of a long list. The same button is at its end. */
  onAdd?: () => unknown;
}

export const TripListFloatingBars = ({ ref, onAdd }: Props) => {
  const t = useTranslations();
  const language = useSelector(getLanguage);
  const [isScrolled, setIsScrolled] = useState(false);
  const [isPastButton, setIsPastButton] = useState(false);
  const [pnrCode, setPnrCode] = useState('');
  const timeToLeg = useTimeAwareSelector((state) => {
    const pnr = getPNRUIModelByPNRCode(state, pnrCode);
    return pnr ? getTimeToNextAvailableLeg(pnr, language) : '';
  });
  const heights = useRef<Heights>({ list: 0, content: 0 });
  const [isLong, setIsLong] = useState(false);
  useImperativeHandle(ref, () => ({
    setHeights: (changed) => {
      const { list, content } = Object.assign(heights.current, changed);
      setIsLong(list > 0 && content - list > BUTTON_MAX_OFFSET);
    },
    setScrollOffset: (offset) => {
      setIsScrolled(offset > BAR_MIN_OFFSET);
      setIsPastButton(offset > BUTTON_MAX_OFFSET);
    },
    setVisibleTrip: setPnrCode,
  }));
  const showsBar = isScrolled && pnrCode !== '';
  const showsButton = onAdd !== undefined && isLong && !isPastButton;
  return (
    <>
      <TransitionView
        duration={DURATION_MS}
        style={styles.top}
        to={showsBar ? { opacity: 1 } : { opacity: 0, translateY: -40 }}
      >
        {pnrCode !== '' && (
          <View aria-hidden style={styles.marker}>
            <Text variant="strong" tone="inverse">{`#${pnrCode}`}</Text>
            <Text tone="inverse">{timeToLeg}</Text>
          </View>
        )}
      </TransitionView>
      <TransitionView
        duration={DURATION_MS}
        style={[styles.bottom, !showsButton && styles.untouchable]}
        to={showsButton ? { opacity: 1 } : { opacity: 0, translateY: 80 }}
      >
        {showsButton && (
          // Keyboards and screen readers use the button at the end of the list.
          <View aria-hidden>
            <ButtonGeneral
              color="QV_LIGHT_BLUE"
              focusable={false}
              onPress={onAdd}
              size="big"
              type="outline"
            >
              {t('NATIVE_MY_TRIPS_ADD_TRIP_TITLE')}
            </ButtonGeneral>
          </View>
        )}
      </TransitionView>
    </>
  );
};

const styles = StyleSheet.create({
  top: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  marker: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: 8,
    paddingHorizontal: 16,
    backgroundColor: colors.QV_MEDIUM_BLUE,
  },
  bottom: {
    ...softShadow,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: colors.WHITE,
  },
  untouchable: { pointerEvents: 'none' },
});
