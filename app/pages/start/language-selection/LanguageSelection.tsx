import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import SplashProfile from '#/components/account/splash-profile/SplashProfile';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { InputSelectRow } from '#/components/form/InputSelectRow';
import { Text, useTranslations } from '#/components/text';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import { manualActivationProps } from '#/platform/keyboard';
import type { AppDispatch } from '#/store/asyncActions';
import { getAvailableLanguages } from '#/store/content/storefronts';

import { FadeSlideView } from './FadeSlideView';
import { useExitToPrivacyPolicy } from './useExitToPrivacyPolicy';
import { useMarketSelection } from './useMarketSelection';
import { useProgressiveRows } from './useProgressiveRows';
import { MarketChangeOverlay } from './MarketChangeOverlay';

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

const LanguageSelection = (props: Props) => {
  const t = useTranslations();
  const { dispatch } = props;
  const availableLanguages = useSelector(getAvailableLanguages);
  const insets = useSafeAreaInsets();
  const { isLeaving, leave } = useExitToPrivacyPolicy(props);
  const { select, lockSelection, isBusy, entries } = useMarketSelection({
    availableLanguages,
    dispatch,
    onMarketDetected: leave,
  });
  const rows = useProgressiveRows(entries);
  const isVisible = !isLeaving;
  const continueToPrivacyPolicy = () => {
    lockSelection();
    leave();
  };

  return (
    <View
      style={[styles.screen, { paddingTop: 24 + insets.top, paddingBottom: 16 + insets.bottom }]}
    >
      <FadeSlideView isVisible={isVisible} duration={400} enterOffset={-24}>
        <SplashProfile />
      </FadeSlideView>
      <FadeSlideView isVisible={isVisible} delay={400} duration={300}>
        <Text
          level={2}
          variant="title"
          size={20}
          color={colors.WHITE_80_ALPHA}
          style={styles.title}
        >
          {t('NATIVE_SELECT_YOUR_LANGUAGE')}
        </Text>
      </FadeSlideView>
      <FadeSlideView
        isVisible={isVisible}
        delay={400}
        duration={500}
        exitDuration={200}
        style={styles.card}
      >
        <ScrollView
          {...manualActivationProps}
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
              onPress={select}
            />
          ))}
        </ScrollView>
      </FadeSlideView>
      <FadeSlideView
        isVisible={isVisible}
        delay={800}
        duration={400}
        exitOffset={24}
        style={styles.button}
      >
        <ButtonGeneral
          color="WHITE"
          textColor="QV_BRAND_BLUE"
          size="big"
          onPress={continueToPrivacyPolicy}
        >
          {t('NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE')}
        </ButtonGeneral>
      </FadeSlideView>
      {isBusy && isVisible && <MarketChangeOverlay />}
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
