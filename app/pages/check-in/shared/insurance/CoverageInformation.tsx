import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { useWork } from '#/components/controls/touchable/useWork';
import { getCoverTotal, type Insured } from '#/models/rules/covers';
import { Insurer } from '#/components/extras/insurance/Insurer';
import { plain } from '#/components/extras/insurance/titles';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { PriceRow } from '#/components/step';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';

import { Coverage } from './Coverage';
import { PersonCovers } from './PersonCovers';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    COVERAGE_INFORMATION: {
      people: readonly Insured[];
      isDomestic: boolean;
      currencyCode: string;
      /** Brings the choice into the cart. Answers nothing when that failed, which is told by itself. */
      onSave: (people: readonly Insured[]) => Promise<unknown>;
    };
  }
}

/** The screen COVERAGE_INFORMATION: who takes which insurance. */
const CoverageInformation = (props: PropsOf<'COVERAGE_INFORMATION'>) => {
  const { componentId, isDomestic, currencyCode, onSave } = props;
  const t = useTexts();
  const [people, setPeople] = useState(props.people);

  const [isSaving, save] = useWork(async () => {
    if (await onSave(people)) await NavigationService.dismissModal(componentId);
  });

  return (
    <Page
      footer={
        <PageFooter>
          <View aria-live="polite">
            <PriceRow
              title={plain(t('NATIVE_PI_SUBTOTAL'))}
              money={getCoverTotal(people)}
              currencyCode={currencyCode}
            />
          </View>
          <ButtonGeneral
            size="big"
            requireInternet
            disabled={isSaving}
            isLoading={isSaving}
            onPress={save}
          >
            {t('NATIVE_BUTTON_SAVE')}
          </ButtonGeneral>
        </PageFooter>
      }
    >
      <Insurer />
      <Coverage isDomestic={isDomestic} />
      <View pointerEvents={isSaving ? 'none' : 'auto'} style={styles.people}>
        {people.map((insured) => (
          <PersonCovers
            key={insured.who}
            {...{ insured, isDomestic }}
            onChange={(changed) =>
              setPeople(people.map((each) => (each.who === changed.who ? changed : each)))
            }
          />
        ))}
      </View>
    </Page>
  );
};

CoverageInformation.navigatorOptions = screenBar({ hasCross: true });

export default CoverageInformation;

const styles = StyleSheet.create({
  people: { gap: 16 },
});
