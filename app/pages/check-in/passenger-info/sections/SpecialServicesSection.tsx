import { Image } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import { useFormValue } from '#/components/form/engine/useFormSelector';
import { renderCheckBox } from '#/components/form/renderFields';
import { useTranslations } from '#/components/text';
import { WheelchairDisclaimer } from '#/components/trip/WheelchairNotice';
import { images } from '#/config/theme/images';

import { usePassenger } from '../PassengerContext';
import { sections } from '../passengerFields';
import { FormSection } from './FormSection';

export const SpecialServicesSection = () => {
  const t = useTranslations();
  const { leg } = usePassenger();
  const isRequested = useFormValue('specialServiceAvailable');
  return (
    <FormSection
      section={sections.SPECIAL_SERVICES}
      titleIcon={
        <Image
          source={isRequested ? images.WHEEL_CHAIR_WITH_CHECK : images.WHEEL_CHAIR}
          accessible={false}
          style={{ width: 24, height: 24, resizeMode: 'contain' }}
        />
      }
    >
      <WheelchairDisclaimer leg={leg} />
      {renderCheckBox(t('NATIVE_CKN_APP_SSWHEELCHAIR_REQUEST'), 'specialServiceAvailable')}
      <Markdown>{t('NATIVE_SPECIAL_SERVICES_OTHERS')}</Markdown>
    </FormSection>
  );
};
