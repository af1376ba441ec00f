import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import SplashProfile from '#/components/account/splash-profile';
import { ButtonGeneral } from '#/components/controls/button-general';
import { InputSelectRow } from '#/components/form/InputSelectRow';
import { Text, useTexts } from '#/components/text';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import { choosesByPress } from '#/platform/keyboard';
import type { AppDispatch } from '#/store/asyncActions';
import { getAvailableLanguages } from '#/store/storefronts';

import { Appearing } from './Appearing';
import { useLeaving } from './useLeaving';
import { useMarketChoice } from './useMarketChoice';
import { useRowsInTurn } from './useRowsInTurn';
import { Veil } from './Veil';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    LANGUAGE_SELECTION: {
      hasNewPrivacyPolicy?: boolean;
      onComplete?: (page?: string) => void;
    };
  }
}

interface Props extends PropsOf<'LANGUAGE_SELECTION'> {
  dispatch: AppDispatch;
}

/** The first screen of a new installation: in which market and language the app speaks. */
const LanguageSelection = (props: Props) => {
  const t = useTexts();
  const { dispatch } = props;
  const availableLanguages = useSelector(getAvailableLanguages);
  const insets = useSafeAreaInsets();
  const { isLeaving, leave } = useLeaving(props);
  const { choose, settle, isBusy, entries } = useMarketChoice({
    availableLanguages,
    dispatch,
    onLocated: leave,
  });
  const rows = useRowsInTurn(entries);
  const isShown = !isLeaving;
  const goOn = () => {
    settle();
    leave();
  };

  return (
    <View
      style={[styles.screen, { paddingTop: 24 + insets.top, paddingBottom: 16 + insets.bottom }]}
    >
      <Appearing isShown={isShown} duration={400} comesFrom={-24}>
        <SplashProfile />
      </Appearing>
      <Appearing isShown={isShown} delay={400} duration={300}>
        <Text
          level={2}
          variant="title"
          size={20}
          color={colors.WHITE_80_ALPHA}
          style={styles.title}
        >
          {t('NATIVE_SELECT_YOUR_LANGUAGE')}
        </Text>
      </Appearing>
      <Appearing
        isShown={isShown}
        delay={400}
        duration={500}
        leaveDuration={200}
        style={styles.card}
      >
        <ScrollView
          {...choosesByPress}
          role="radiogroup"
          aria-label={t('NATIVE_SELECT_YOUR_LANGUAGE')}
          contentContainerStyle={styles.list}
        >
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
      <Appearing isShown={isShown} delay={800} duration={400} leavesTo={24} style={styles.button}>
        <ButtonGeneral color="WHITE" textColor="QV_BRAND_BLUE" size="big" onPress={goOn}>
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
  title: { marginTop: 4, marginBottom: 16 },
  card: { flexShrink: 1, marginBottom: 'auto', borderRadius: 16, overflow: 'hidden' },
  list: { backgroundColor: colors.WHITE },
  button: { marginTop: 16 },
});
