import { Markdown } from '#/components/content/markdown';
import { Page } from '#/components/page/Page';
import { useVisitReport } from '#/components/page/useVisitReport';
import { Text, useTexts } from '#/components/text';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';

import { CoverageTable } from './CoverageTable';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MODAL_COVERAGE: { isDomestic: boolean };
  }
}

/** The screen MODAL_COVERAGE: what the insurances pay. */
const ModalCoverage = ({ isDomestic }: PropsOf<'MODAL_COVERAGE'>) => {
  const t = useTexts();
  useVisitReport('coverage');
  return (
    <Page>
      <Text variant="heading" level={2}>
        {t('NATIVE_PI_INFO_TITLE')}
      </Text>
      <Markdown>{t('NATIVE_PI_INFO_DESC')}</Markdown>
      <CoverageTable isDomestic={isDomestic} />
    </Page>
  );
};

ModalCoverage.navigatorOptions = screenBar({ hasCross: true });

export default ModalCoverage;
