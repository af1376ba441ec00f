import { View } from 'react-native';

import { Agreement } from '#/components/form/Agreement';
import { useTexts } from '#/components/text';
import { getLegalPage } from '#/services/website/legalPage';
import { useConfig } from '#/store/storeHooks';

export const nothingAccepted = { documents: false, privacy: false };
type Accepted = typeof nothingAccepted;

interface Props {
  /** Nobody is chosen to whom they could apply. */
  isDisabled: boolean;
  isLeavingUk: boolean;
  accepted: Accepted;
  onChange: (accepted: Accepted) => void;
}

/** What has to be accepted before anybody checks in. */
export const Agreements = ({ isDisabled, isLeavingUk, accepted, onChange }: Props) => {
  const t = useTexts();
  const market = useConfig();
  const toggle = (name: keyof Accepted) => () => onChange({ ...accepted, [name]: !accepted[name] });
  return (
    <View>
      <Agreement
        isQuiet
        text={t(
          isLeavingUk ? 'NATIVE_CHECKIN_AGREE_DOCUMENTATION_UK' : 'NATIVE_CHECKIN_REQUIRED_DOCS',
        )}
        isAccepted={accepted.documents}
        isDisabled={isDisabled}
        onPress={toggle('documents')}
      />
      <Agreement
        isQuiet
        text={t('NATIVE_CHECKIN_PRIVACY_POLICY', { link: getLegalPage(market) })}
        isAccepted={accepted.privacy}
        isDisabled={isDisabled}
        onPress={toggle('privacy')}
      />
    </View>
  );
};
