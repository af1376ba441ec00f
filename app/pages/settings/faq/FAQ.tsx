import { useEffect, useState } from 'react';

import Link from '#/components/controls/link/Link';
import { AsyncContent } from '#/components/page/AsyncContent';
import { Page } from '#/components/page/Page';
import { useLoad } from '#/components/page/useLoad';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { ScreenNames } from '#/config/ScreenNames';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { FaqItem } from './FaqItem';
import { fetchQuestions } from './questions';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SUBMENU_FAQ: NoProps;
  }
}

interface Props {
  dispatch: AppDispatch;
  language: string;
}

const FAQ = ({ dispatch, language }: Props) => {
  const t = useTranslations();
  const questions = useLoad(language, () => fetchQuestions(language));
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
    <Page background="white">
      <AsyncContent load={questions}>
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
      </AsyncContent>
      {!questions.isLoading && (
        <>
          <Text tone="secondary">{t('NATIVE_FAQ_PAGE_MORE_INFO')}</Text>
          <Link underline onPress={openContact}>
            {t('NATIVE_FAQ_PAGE_MORE_INFO_LINK')}
          </Link>
        </>
      )}
    </Page>
  );
};

FAQ.navigatorOptions = createTopBar({ title: 'NATIVE_FAQ_PAGE_TITLE', showClose: true });

export default FAQ;
