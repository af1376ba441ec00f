import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useContentPage } from '#/components/content/content-page/useContentPage';
import { LoadingIndicator } from '#/components/page/loading-indicator';
import { useVisitReport } from '#/components/page/visit-report/useVisitReport';
import { Text } from '#/components/text';
import { ScreenFailure } from '#/config/startup/ScreenFallbacks';
import { closeNavigationButton } from '#/config/tabs';
import { colors, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { ContentRecord } from '#/reducers/contentRecord';
import type { StorefrontData } from '#/reducers/storefront';
import type { AppDispatch } from '#/store/asyncActions';

import { LegalTabs } from './LegalTabs';
import { LegalText } from './LegalText';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SETTINGS_LEGAL: NoProps;
  }
}

const PAGE = { es: 'informacion-legal', en: 'legal-information' };

interface Props {
  componentId: string;
  dispatch: AppDispatch;
  language: string;
  storefront: string;
  storefrontData?: StorefrontData;
}

/** Which of the texts tells about the passport. It may come without its last full stop. */
const PASSPORT = 1;

const endSentence = (text: string): string => (/[.!?]\s*$/.test(text) ? text : `${text}.`);

/** Terms, use of the passport and privacy: they follow the head of the page. */
const readTexts = (components: readonly ContentRecord[]) =>
  components.slice(1, 4).map((component, index) => {
    const text = String(component.text ?? '');
    return {
      title: String(component.title ?? ''),
      text: index === PASSPORT ? endSentence(text) : text,
    };
  });

/** The airline's legal texts, one at a time. */
const Legal = (props: Props) => {
  const { components, hasFailed, retry } = useContentPage(PAGE, props);
  const [selected, setSelected] = useState(0);
  const scroll = useRef<ScrollView>(null);
  useVisitReport({ screenName: 'settings - legal', ...props });

  const select = (index: number) => {
    scroll.current?.scrollTo({ y: 0, animated: false });
    setSelected(index);
  };

  if (hasFailed) return <ScreenFailure componentId={props.componentId} onRetry={retry} />;
  if (!components) return <LoadingIndicator />;
  const texts = readTexts(components);
  const shown = texts[selected];
  return (
    <View style={styles.page}>
      <LegalTabs labels={texts.map(({ title }) => title)} selected={selected} onSelect={select} />
      {shown && (
        <ScrollView ref={scroll} contentContainerStyle={styles.content}>
          <Text level={2} variant="heading">
            {shown.title}
          </Text>
          <LegalText>{shown.text}</LegalText>
        </ScrollView>
      )}
    </View>
  );
};

Legal.navigatorOptions = {
  get title() {
    return TranslateManager.get('NATIVE_PAGETITLE_SETTINGS_LEGAL');
  },
};
Legal.navigatorButtons = { rightButtons: [closeNavigationButton] };

export default Legal;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  content: { gap: 12, paddingTop: 20, paddingBottom: 40, paddingHorizontal: metrics.scale(20) },
});
