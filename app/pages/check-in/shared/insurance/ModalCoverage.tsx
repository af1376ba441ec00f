import { Page } from '#/components/page/Page';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';

import { CoverageSlider } from './CoverageSlider';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MODAL_COVERAGE: { isDomestic: boolean };
    MODAL_COVERAGE_CHECKIN: ScreenProps['MODAL_COVERAGE'];
  }
}

/** The screen MODAL_COVERAGE: what the insurances pay. */
const ModalCoverage = ({ isDomestic }: PropsOf<'MODAL_COVERAGE'>) => (
  <Page>
    <CoverageSlider isDomestic={isDomestic} />
  </Page>
);

ModalCoverage.navigatorOptions = screenBar({ hasCross: true });

export default ModalCoverage;
