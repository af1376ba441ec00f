/*
 * Assembles the developer page that shows the app's components in one scrolling list. The rows are
 * the icon glyphs, while the component sections sit in the list header and the calendar and table
 * in the footer. The chosen language selects a set of sample texts, which is handed down to most
 * sections as a prop. Two buttons at the top switch it, and the resulting render updates those
 * labels together.
 */
import { useRef, useState } from 'react';
import { FlatList, View } from 'react-native';

import { VisualChecked } from '#/components/form/VisualChecked';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { closeNavigationButton } from '#/config/tabs';
import { type GlyphName, IconGlyphs } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

import { Calendar, Table } from './Calendar';
import { CheckIn } from './CheckIn';
import { Buttons, Fields, Icons } from './Controls';
import { Notices } from './Notices';
import { Payments } from './Payments';
import ProgressCircle, { type ProgressCircleHandle } from './ProgressCircle';
import { Flights } from './Flights';
import { Forms } from './Forms';
import { type SampleLanguage, sampleTexts } from './sampleTexts';
import { Row, Section } from './Section';
import { styles } from './Storybook.styles';
import { Cards, Images, Vectors, LoadingStates } from './Surfaces';
import { Texts } from './Texts';
import { Messages, Typography } from './Typography';

/**
 * Registers the STORYBOOK screen in the shared ScreenProps interface, at type level only, as a
 * screen that takes no props of its own.
 */
declare module '#/config/ScreenProps' {
  interface ScreenProps {
    STORYBOOK: NoProps;
  }
}

/**
 * Object.keys is typed as string[], so the cast restores the glyph name type. Being object keys
 * the names are unique, which lets the list use them as row keys.
 */
const glyphNames = Object.keys(IconGlyphs) as GlyphName[];

/**
 * The Record type demands a label for each SampleLanguage, so adding a language without one fails
 * to compile. The page also builds its switch buttons from these keys.
 */
const languages: Record<SampleLanguage, string> = { es: 'Español', en: 'English' };

const VisualCheckedSection = () => {
  // Empty until ProgressCircle mounts, hence the optional call in the press handler. The ring
  // doesn't move until that press.
  const ring = useRef<ProgressCircleHandle>(null);
  return (
    <Section title="VisualChecked">
      <Row>
        <VisualChecked radio checked accessibilityLabel="On" />
        <VisualChecked radio accessibilityLabel="Off" />
      </Row>
      <Touchable onPress={() => ring.current?.animate()}>
        <Text variant="title" style={styles.caption}>
          {'SVG <--click me!!'}
        </Text>
      </Touchable>
      <ProgressCircle ref={ring} color="#dcc087" total={50000} number={20000} />
    </Section>
  );
};

/**
 * One list row. Keeping glyphs as rows lets FlatList render them in batches as the user scrolls.
 */
const Glyph = ({ name }: { name: GlyphName }) => (
  <View style={styles.glyphRow}>
    <Text tone="secondary" style={styles.glyphName}>{`${name} | `}</Text>
    <Icon name={name} color="QV_LIGHT_BLUE" size={40} lineHeight={48} />
  </View>
);

const Storybook = ({ componentId }: { componentId: string }) => {
  // Starts in the app's language: 'en' gives English and any other value falls back to Spanish.
  // Switching later changes this state alone and leaves TranslateManager as it was, so components
  // that translate keys themselves don't follow the buttons.
  const [language, setLanguage] = useState<SampleLanguage>(
    TranslateManager.getInstance().getLanguage() === 'en' ? 'en' : 'es',
  );
  const texts = sampleTexts[language];
  // The header is passed as an element, not an inline component. An inline one would be a new type
  // on each render, remounting the sections and losing their state whenever the language changes.
  return (
    <FlatList
      style={styles.page}
      contentContainerStyle={styles.end}
      data={glyphNames}
      keyExtractor={(name) => name}
      renderItem={({ item }) => <Glyph name={item} />}
      ListHeaderComponent={
        <>
          <View style={styles.languages}>
            {(Object.keys(languages) as SampleLanguage[]).map((code) => (
              <ButtonGeneral
                key={code}
                color="QV_BRAND_BLUE"
                type={code === language ? 'solid' : 'outline'}
                onPress={() => setLanguage(code)}
              >
                {languages[code]}
              </ButtonGeneral>
            ))}
          </View>
          <Typography texts={texts} />
          <Messages texts={texts} />
          <VisualCheckedSection />
          <Buttons texts={texts} />
          <Icons texts={texts} />
          <Cards texts={texts} />
          <Fields texts={texts} />
          <Forms texts={texts} />
          <Texts texts={texts} />
          <Flights texts={texts} />
          <CheckIn texts={texts} componentId={componentId} />
          <Notices texts={texts} />
          <Payments texts={texts} />
          <LoadingStates texts={texts} />
          <Images texts={texts} />
          <Vectors texts={texts} />
          <Section title="List Icons">
            <Text tone="secondary">{`${glyphNames.length} keys`}</Text>
          </Section>
        </>
      }
      ListFooterComponent={
        <>
          <Calendar />
          <Table />
        </>
      }
    />
  );
};

// Static properties on the component itself, holding the screen's title and its close button.
Storybook.navigatorOptions = { title: 'Storybook' };
Storybook.navigatorButtons = { rightButtons: [closeNavigationButton] };

export default Storybook;
