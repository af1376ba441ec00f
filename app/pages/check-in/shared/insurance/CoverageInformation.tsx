import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { getCoverTotal, type InsuredTraveler } from '#/models/rules/covers';
import { InsurerLogo } from '#/components/extras/insurance/InsurerLogo';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { PriceRow } from '#/components/step';
import { removeBoldMarkup, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { backNavigationButton, closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { Navigation, useTopBarHeight } from '#/platform/navigation';

import { Coverage } from './Coverage';
import { TravelerCovers } from './TravelerCovers';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    COVERAGE_INFORMATION: {
      travelers: readonly InsuredTraveler[];
      isDomestic: boolean;
      currencyCode: string;
      onSave: (travelers: readonly InsuredTraveler[]) => Promise<unknown>;
    };
  }
}

const InsurerHeader = () => {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: top, height: top + useTopBarHeight() }]}>
      <InsurerLogo width={88} />
    </View>
  );
};

const CoverageInformation = (props: PropsOf<'COVERAGE_INFORMATION'>) => {
  const { componentId, isDomestic, currencyCode, onSave } = props;
  const t = useTranslations();
  const [travelers, setTravelers] = useState(props.travelers);

  const [isSaving, save] = useAsyncCallback(async () => {
    if (await onSave(travelers)) await NavigationService.dismissModal(componentId);
  });

  return (
    <Page
      header={<InsurerHeader />}
      footer={
        <PageFooter>
          <View aria-live="polite">
            <PriceRow
              title={removeBoldMarkup(t('NATIVE_PI_SUBTOTAL'))}
              money={getCoverTotal(travelers)}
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
      <View style={styles.coverage}>
        <View style={styles.edge} />
        <Coverage isDomestic={isDomestic} />
      </View>
      <View pointerEvents={isSaving ? 'none' : 'auto'} style={styles.passengers}>
        {travelers.map((insured) => (
          <TravelerCovers
            key={insured.travelerIndex}
            {...{ insured, isDomestic }}
            onChange={(changed) =>
              setTravelers(
                travelers.map((each) =>
                  each.travelerIndex === changed.travelerIndex ? changed : each,
                ),
              )
            }
          />
        ))}
      </View>
    </Page>
  );
};

CoverageInformation.navigatorStyle = {
  drawUnderNavBar: true,
  navBarTransparent: true,
  statusBarColor: colors.TRANSPARENT,
};
CoverageInformation.navigatorButtons = () => ({
  name: TranslateManager.get('NATIVE_EXTRAS_PI_TITLE'),
  leftButtons: [
    {
      ...closeNavigationButton,
      icon: backNavigationButton.icon,
      text: Navigation.getButtonLabel('back'),
    },
  ],
});

export default CoverageInformation;

const styles = StyleSheet.create({
  header: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.QV_BRAND_BLUE },
  coverage: { gap: 16 },
  edge: {
    position: 'absolute',
    top: -400,
    right: -16,
    left: -16,
    height: 420,
    backgroundColor: colors.QV_BRAND_BLUE,
  },
  passengers: { gap: 16 },
});
