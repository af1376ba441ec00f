import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { Link } from '#/components/controls/link';
import { LoadingIndicator } from '#/components/page/loading-indicator';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { ScreenFailure } from '#/config/startup/ScreenFallbacks';
import { closeNavigationButton } from '#/config/tabs';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { FaqItem } from './FaqItem';
import { useQuestions } from './useQuestions';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SUBMENU_FAQ: NoProps;
  }
}

interface Props {
  componentId: string;
  dispatch: AppDispatch;
  language: string;
}

const { get } = TranslateManager;

/** What travellers ask most, and the way to ask somebody. */
const FAQ = ({ componentId, dispatch, language }: Props) => {
  const { questions, retry } = useQuestions(language);
  const [openItem, setOpenItem] = useState<number>();

  const trackImpression = useEffectEvent(() =>
    dispatch(TrackingActions.trackEventFAQImpression({ screenName: get('NATIVE_FAQ_PAGE_TITLE') })),
  );
  useEffect(() => void trackImpression(), []);
  const trackSelection = (clickAction: string) =>
    dispatch(
      TrackingActions.trackEventFAQSelect({
        screenName: get('NATIVE_FAQ_PAGE_TITLE'),
        clickAction,
      }),
    );

  const toggle = (index: number, title: string) => {
    setOpenItem(openItem === index ? undefined : index);
    trackSelection(title);
  };
  const openContact = () => {
    trackSelection('Contact');
    return NavigationService.showModal({ screen: ScreenNames.SUBMENU_CONTACT });
  };

  if (questions === 'failed') return <ScreenFailure componentId={componentId} onRetry={retry} />;
  if (!questions) return <LoadingIndicator />;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {questions.map((item, index) => (
        <FaqItem
          key={index}
          item={item}
          isOpen={openItem === index}
          onPress={() => toggle(index, item.title)}
        />
      ))}
      <View style={styles.more}>
        <Text style={styles.moreText}>{get('NATIVE_FAQ_PAGE_MORE_INFO')}</Text>
        <Link underline onPress={openContact}>
          {get('NATIVE_FAQ_PAGE_MORE_INFO_LINK')}
        </Link>
      </View>
    </ScrollView>
  );
};

FAQ.navigatorOptions = {
  get title() {
    return get('NATIVE_FAQ_PAGE_TITLE');
  },
};
FAQ.navigatorButtons = { rightButtons: [closeNavigationButton] };

export default FAQ;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  content: { paddingTop: 8, paddingBottom: 40, paddingHorizontal: 16 },
  more: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: 8,
    rowGap: 4,
    paddingVertical: 24,
  },
  moreText: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontSmall,
  },
});
