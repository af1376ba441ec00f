import { View } from 'react-native';

import { AgreementCheckbox } from '#/components/form/AgreementCheckbox';
import { useTranslations } from '#/components/text';
import { getLegalPage } from '#/services/website/legalPage';
import { useConfig } from '#/store/storeHooks';

export const NO_AGREEMENTS_ACCEPTED = { documents: false, privacy: false };
type AcceptedAgreements = typeof NO_AGREEMENTS_ACCEPTED;

interface Props {
  isDisabled: boolean;
  isLeavingUk: boolean;
  accepted: AcceptedAgreements;
  onChange: (accepted: AcceptedAgreements) => void;
}

export const Agreements = ({ isDisabled, isLeavingUk, accepted, onChange }: Props) => {
  const t = useTranslations();
  const market = useConfig();
  const toggle = (name: keyof AcceptedAgreements) => () =>
    onChange({ ...accepted, [name]: !accepted[name] });
  return (
    <View>
      <AgreementCheckbox
        isSmallPrint
        text={t(
          isLeavingUk ? 'NATIVE_CHECKIN_AGREE_DOCUMENTATION_UK' : 'NATIVE_CHECKIN_REQUIRED_DOCS',
        )}
        isAccepted={accepted.documents}
        isDisabled={isDisabled}
        onPress={toggle('documents')}
      />
      <AgreementCheckbox
        isSmallPrint
        text={t('NATIVE_CHECKIN_PRIVACY_POLICY', { link: getLegalPage(market) })}
        isAccepted={accepted.privacy}
        isDisabled={isDisabled}
        onPress={toggle('privacy')}
      />
    </View>
  );
};
