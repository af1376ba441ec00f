import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector, useStore } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import InputSelectRow from '#/components/form/input-select-row';
import { motionTime } from '#/components/page/motion';
import { useIsLong } from '#/components/page/useIsLong';
import SplashProfile from '#/components/account/splash-profile';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { PropsOf } from '#/config/ScreenProps';
import { colors, metrics } from '#/config/theme';
import { whenDrawn, whenIdle } from '#/platform/idle';
import { choosesByPress } from '#/platform/keyboard';
import { useScreenEvents } from '#/platform/navigation';
import { setStartsForFirstTime } from '#/store/appActions';
import { checkNewPrivacyPolicy } from '#/store/appSelectors';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getAvailableLanguages } from '#/store/storefronts';

import { Appearing } from './Appearing';
import { useMarketChoice } from './useMarketChoice';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    LANGUAGE_SELECTION: {
      hasNewPrivacyPolicy?: boolean;
      onComplete?: (page?: string) => void;
    };
  }
}

const LEAVE_TIME = 400;

/** As many rows as fit on the screen with the greeting above them and the button below. */
const FIRST_ROWS = Math.ceil((metrics.height - 230) / 60);

interface Props extends PropsOf<'LANGUAGE_SELECTION'> {
  dispatch: AppDispatch;
}

/** Leaves for the privacy policy and, beneath it, the onboarding where there is one. */
const useLeaving = (props: Props) => {
  const [isLeaving, setIsLeaving] = useState(false);
  const hasOnboarding = useSelector(({ banner }: RootState) => banner.promos.length > 0);
  const latest = useRef({ ...props, hasOnboarding, isLeaving });
  useEffect(() => {
    latest.current = { ...props, hasOnboarding, isLeaving };
  });

  // Back from the privacy policy leads here again, and the choice must be there. Who has accepted it only passes.
  const store = useStore<RootState>();
  useScreenEvents(props.componentId, {
    componentDidAppear: () => checkNewPrivacyPolicy(store.getState()) && setIsLeaving(false),
  });

  const openNext = async () => {
    const { componentId, dispatch, hasNewPrivacyPolicy = true, onComplete } = latest.current;
    let isGoingOn = false;
    // Who ends the app before that begins here again, and misses nothing.
    const finish = (page = '') => {
      dispatch(setStartsForFirstTime());
      onComplete?.(page);
    };
    const goOn = () => {
      if (isGoingOn) return;
      isGoingOn = true;
      if (!latest.current.hasOnboarding) return finish();
      void NavigationService.resetTo(componentId, {
        screen: ScreenNames.ONBOARDING_START,
        passProps: { onComplete: finish },
      });
    };
    if (!hasNewPrivacyPolicy) return goOn();
    await NavigationService.showModal({
      screen: ScreenNames.PRIVACY_POLICY,
      topBarVisible: false,
      // The onboarding's banners may have come while the notice was being read.
      passProps: { isModal: true, onComplete: goOn },
    });
    // It lies beneath the notice, or follows at once where a quick hand has accepted that while it was still opening.
    if (latest.current.hasOnboarding) goOn();
  };

  const leave = () => {
    // The position may settle the choice after a person has.
    if (latest.current.isLeaving) return;
    setIsLeaving(true);
    setTimeout(() => void openNext(), motionTime(LEAVE_TIME));
  };
  return { isLeaving, leave };
};

/**
 * Draws the greeting first, the rows that fit on the screen while it fades in, and those below them when all of that
 * stands.
 */
const useRowsInTurn = <Row,>(rows: readonly Row[]): readonly Row[] => {
  const [count, setCount] = useState(0);
  useEffect(() => {
    void whenDrawn()
      .then(() => setCount(FIRST_ROWS))
      .then(whenIdle)
      .then(() => setCount(Infinity));
  }, []);
  return rows.slice(0, count);
};

/** Lies over everything while the choice is being made, so that nobody goes on before. A short wait shows nothing. */
const Veil = () => {
  const t = useTexts();
  if (!useIsLong()) return <View style={StyleSheet.absoluteFill} />;
  return (
    <Appearing
      isShown
      delay={0}
      duration={200}
      leaveDuration={0}
      comesFrom={0}
      leavesTo={0}
      // Not in the styles below: a browser takes a while to learn to read a translucent colour.
      style={[styles.veil, { backgroundColor: colors.BLACK_60_ALPHA }]}
    >
      <ActivityIndicator
        size="large"
        color={colors.WHITE}
        accessibilityLabel={t('NATIVE_A11Y_LOADING')}
      />
    </Appearing>
  );
};

/** The first screen of a new installation: in which market and language the app speaks. */
const LanguageSelection = (props: Props) => {
  const t = useTexts();
  const { dispatch } = props;
  const availableLanguages = useSelector(getAvailableLanguages);
  const insets = useSafeAreaInsets();
  const { isLeaving, leave } = useLeaving(props);
  const { choose, isBusy, entries } = useMarketChoice({
    availableLanguages,
    dispatch,
    onLocated: leave,
  });
  const rows = useRowsInTurn(entries);
  const isShown = !isLeaving;

  return (
    <View
      style={[styles.screen, { paddingTop: 24 + insets.top, paddingBottom: 16 + insets.bottom }]}
    >
      <Appearing
        {...{ isShown }}
        delay={0}
        duration={400}
        leaveDuration={400}
        comesFrom={-24}
        leavesTo={-24}
      >
        <SplashProfile />
      </Appearing>
      <Appearing
        {...{ isShown }}
        delay={400}
        duration={300}
        leaveDuration={300}
        comesFrom={24}
        leavesTo={-24}
      >
        <Text level={2} variant="title" tone="light" style={styles.title}>
          {t('NATIVE_SELECT_YOUR_LANGUAGE')}
        </Text>
      </Appearing>
      <Appearing
        {...{ isShown }}
        delay={400}
        duration={500}
        leaveDuration={200}
        comesFrom={24}
        leavesTo={-24}
        style={styles.card}
      >
        <ScrollView {...choosesByPress} role="radiogroup" contentContainerStyle={styles.list}>
          {rows.map((entry) => (
            <InputSelectRow
              key={entry.key}
              text={entry.text}
              image={entry.image}
              selected={entry.isCurrentLanguage}
              data={entry}
              onPress={choose}
            />
          ))}
        </ScrollView>
      </Appearing>
      <Appearing
        {...{ isShown }}
        delay={800}
        duration={400}
        leaveDuration={LEAVE_TIME}
        comesFrom={24}
        leavesTo={24}
        style={styles.button}
      >
        <ButtonGeneral color="WHITE" textColor="QV_BRAND_BLUE" size="big" onPress={leave}>
          {t('NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE')}
        </ButtonGeneral>
      </Appearing>
      {isBusy && isShown && <Veil />}
    </View>
  );
};

LanguageSelection.navigatorStyle = {
  navBarHidden: true,
  statusBarColor: colors.TRANSPARENT,
};

export default LanguageSelection;

const styles = StyleSheet.create({
  screen: { flex: 1, paddingHorizontal: 16, backgroundColor: colors.QV_BRAND_BLUE },
  title: { marginTop: 24, marginBottom: 16, opacity: 0.8 },
  card: { flexShrink: 1, marginBottom: 'auto', borderRadius: 16, overflow: 'hidden' },
  list: { backgroundColor: colors.WHITE },
  button: { marginTop: 16 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
