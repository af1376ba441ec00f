import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { type ContentPageProps, useContentPage } from '#/components/content/useContentPage';
import { AsyncContent } from '#/components/page/AsyncContent';
import { Page } from '#/components/page/Page';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { Text } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';
import type { ContentRecord } from '#/services/content/contentRecord';

import { LegalTabs } from './LegalTabs';
import { LegalText } from './LegalText';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SETTINGS_LEGAL: NoProps;
  }
}

const PAGE = { es: 'informacion-legal', en: 'legal-information' };

/** The text about passports may come without its last period. */
const PASSPORT_TEXT_INDEX = 1;

const endSentence = (text: string): string => (/[.!?]\s*$/.test(text) ? text : `${text}.`);

/**
 * Returns the terms, the rules for passports, and the privacy notice. The first component is the
 * header of the page.
 */
const getLegalTexts = (components: readonly ContentRecord[]) =>
  components.slice(1, 4).map((component, index) => {
    const text = String(component.text ?? '');
    return {
      title: String(component.title ?? ''),
      text: index === PASSPORT_TEXT_INDEX ? endSentence(text) : text,
    };
  });

const Legal = (props: ContentPageProps) => {
  const page = useContentPage(PAGE, props);
  const [selected, setSelected] = useState(0);
  const scrollRef = useRef<ScrollView>(null);
  useTrackScreenView('settings - legal');

  const select = (index: number) => {
    scrollRef.current?.scrollTo({ y: 0, animated: false });
    setSelected(index);
  };

  const texts = getLegalTexts(page.data ?? []);
  const { title, text } = texts[selected] ?? { title: '', text: '' };
  return (
    <Page
      background="white"
      header={
        page.data && (
          <LegalTabs
            labels={texts.map((section) => section.title)}
            selected={selected}
            onSelect={select}
          />
        )
      }
      scrollRef={scrollRef}
    >
      <AsyncContent load={page}>
        {() => (
          <>
            <Text variant="heading" level={2}>
              {title}
            </Text>
            <LegalText>{text}</LegalText>
          </>
        )}
      </AsyncContent>
    </Page>
  );
};

Legal.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_SETTINGS_LEGAL',
  showClose: true,
});

export default Legal;
