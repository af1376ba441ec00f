import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { canReadTexts } from '#/platform/text-recognition';
import { getStorefrontData } from '#/store/sessionSelectors';

/** Whether papers can be scanned: where there is a camera and the market allows it. */
export const useCanScan = (): boolean =>
  useSelector(getStorefrontData)?.docScanningApp === 'true' && canReadTexts();

interface Props {
  label: string;
  onPress: () => unknown;
}

/** Begins to fill in a form with the camera. */
export const ScanButton = ({ label, onPress }: Props) => (
  <ButtonGeneral
    type="outline"
    color="QV_LIGHT_BLUE"
    icon="NEW_CAMERA"
    iconColor="QV_LIGHT_BLUE"
    style={{ marginBottom: 12 }}
    onPress={onPress}
  >
    {label}
  </ButtonGeneral>
);
