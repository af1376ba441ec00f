import { useState } from 'react';
import { View } from 'react-native';

import { Agreement } from '#/components/form/Agreement';
import { useTexts } from '#/components/text';
import { getLegalPage } from '#/services/website/legalPage';
import { useConfig } from '#/store/storeHooks';

interface Props {
  /** Nobody is chosen to whom they could apply. */
  isDisabled: boolean;
  isLeavingUk: boolean;
  /** Told whether both are accepted. */
  onChange: (areAccepted: boolean) => void;
}

/** What has to be accepted before anybody checks in. */
export const Agreements = ({ isDisabled, isLeavingUk, onChange }: Props) => {
  const t = useTexts();
  const { language, storefront } = useConfig();
  const [accepted, setAccepted] = useState({ documents: false, privacy: false });
  const toggle = (name: keyof typeof accepted) => () => {
    const next = { ...accepted, [name]: !accepted[name] };
    setAccepted(next);
    onChange(next.documents && next.privacy);
  };
  return (
    <View>
      <Agreement
        text={t(
          isLeavingUk ? 'NATIVE_CHECKIN_AGREE_DOCUMENTATION_UK' : 'NATIVE_CHECKIN_REQUIRED_DOCS',
        )}
        isAccepted={accepted.documents}
        isDisabled={isDisabled}
        onPress={toggle('documents')}
      />
      <Agreement
        text={t('NATIVE_CHECKIN_PRIVACY_POLICY', { link: getLegalPage(language, storefront) })}
        isAccepted={accepted.privacy}
        isDisabled={isDisabled}
        onPress={toggle('privacy')}
      />
    </View>
  );
};
