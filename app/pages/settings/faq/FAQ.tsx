import { useEffect, useState } from 'react';

import { Link } from '#/components/controls/link';
import { Loaded } from '#/components/page/Loaded';
import { Page } from '#/components/page/Page';
import { useLoad } from '#/components/page/useLoad';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import { ScreenNames } from '#/config/ScreenNames';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { FaqItem } from './FaqItem';
import { readQuestions } from './questions';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SUBMENU_FAQ: NoProps;
  }
}

interface Props {
  dispatch: AppDispatch;
  language: string;
}

/** What travellers ask most, and the way to ask somebody. */
const FAQ = ({ dispatch, language }: Props) => {
  const t = useTexts();
  const questions = useLoad(language, () => readQuestions(language));
  const [openItem, setOpenItem] = useState<number>();

  const screenName = t('NATIVE_FAQ_PAGE_TITLE');
  const trackImpression = useEffectEvent(() =>
    dispatch(TrackingActions.trackEventFAQImpression({ screenName })),
  );
  useEffect(() => void trackImpression(), []);
  const trackSelection = (clickAction: string) =>
    dispatch(TrackingActions.trackEventFAQSelect({ screenName, clickAction }));

  const toggle = (index: number, title: string) => {
    setOpenItem(openItem === index ? undefined : index);
    trackSelection(title);
  };
  const openContact = () => {
    trackSelection('Contact');
    return NavigationService.showModal({ screen: ScreenNames.SUBMENU_CONTACT });
  };

  return (
    <Page ground="white">
      <Loaded load={questions}>
        {(items) =>
          items.map((item, index) => (
            <FaqItem
              key={item.title}
              item={item}
              isOpen={openItem === index}
              onPress={() => toggle(index, item.title)}
            />
          ))
        }
      </Loaded>
      {!questions.isLoading && (
        <>
          <Text tone="quiet">{t('NATIVE_FAQ_PAGE_MORE_INFO')}</Text>
          <Link underline onPress={openContact}>
            {t('NATIVE_FAQ_PAGE_MORE_INFO_LINK')}
          </Link>
        </>
      )}
    </Page>
  );
};

FAQ.navigatorOptions = screenBar({ title: 'NATIVE_FAQ_PAGE_TITLE', hasCross: true });

export default FAQ;
