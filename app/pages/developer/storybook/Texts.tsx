/*
 * Shows sample text and form components side by side in one storybook section, with wording taken
 * from the texts prop and a few fixed values. The country rows are the only part with state:
 * country holds the selected code, and a row counts as selected when its own code equals it. The
 * rest of the samples keep no state here.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { MaskedCreditCardNumber } from '#/components/form/cards/MaskedCreditCardNumber';
import { ImageRound } from '#/components/form/ImageRound';
import { InputSelectRow } from '#/components/form/InputSelectRow';
import AutoFitText from '#/components/layout/auto-fit-text/AutoFitText';
import Markdown from '#/components/content/markdown/Markdown';
import SplashProfile from '#/components/account/splash-profile/SplashProfile';
import { TextCombineStrong } from '#/components/layout/TextCombineStrong';

import type { SampleTexts } from './sampleTexts';
import { Row, Section } from './Section';
import { styles } from './Storybook.styles';

/**
 * The key does triple duty in the rows: React key, image name and data value. The rows appear in
 * the order written here.
 */
const countries = { MX: 'México', US: 'Estados Unidos' };

export const Texts = ({ texts }: { texts: SampleTexts }) => {
  // Must be a key of countries, or no row starts out selected.
  const [country, setCountry] = useState('MX');
  return (
    <Section title={texts.texts}>
      <Markdown>{texts.markdown}</Markdown>
      <TextCombineStrong keyCopy={texts.markdown} />
      <AutoFitText width="100%" defaultFontSize={35} style={styles.cardTitle}>
        {texts.longTitle}
      </AutoFitText>
      <View style={styles.dark}>
        <SplashProfile name="Ana" />
      </View>
      <View role="radiogroup" aria-label={texts.country}>
        {Object.entries(countries).map(([code, name]) => (
          <InputSelectRow
            key={code}
            text={name}
            image={code}
            data={code}
            selected={code === country}
            onPress={setCountry}
          />
        ))}
      </View>
      <Row name="ImageRound">
        <ImageRound image="MX" width={44} height={44} />
        <ImageRound image="US" width={44} height={44} border borderColor="GREY_LIGHT" />
      </Row>
      <MaskedCreditCardNumber maskedCreditCard="411111XXXXXX1234" />
    </Section>
  );
};
