import { useState } from 'react';

import Markdown from '#/components/content/markdown/Markdown';
import { FormInputCheckbox } from '#/components/form/FormInputCheckbox';
import {
  Step,
  createStepTopBar,
  type StepControl,
  StepFooter,
  StepGuard,
  type StepTrip,
  useStep,
} from '#/components/step';
import { Text, useTranslations } from '#/components/text';
import { WheelchairDisclaimer } from '#/components/trip/WheelchairNotice';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';

import { PassengerCard } from '../shared/PassengerCard';
import { useSaveAndLeave } from '../shared/useSaveAndLeave';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SPECIAL_SERVICES: LegStepProps;
  }
}

type Changes = Readonly<Record<string, boolean>>;

interface Props extends StepTrip {
  step: StepControl;
  changed: Changes;
  onChange: (changed: Changes) => void;
}

const Content = ({ step, leg, cart, changed, onChange }: Props) => {
  const t = useTranslations();
  const { saveAndLeave, warning } = useSaveAndLeave(step);
  const travelers = cart.getAllTravelers().toArray();

  const save = () =>
    saveAndLeave(
      cart.travelerInfo.reduce(
        (next, { id = '' }, index) =>
          id in changed
            ? next.updateFFandSpecialServicesTravelerInCart(
                { specialServiceAvailable: changed[id] },
                index,
              )
            : next,
        cart,
      ),
    );

  return (
    <>
      <Step
        step={step}
        footer={<StepFooter button={{ text: t('NATIVE_FFPAGE_SAVE'), onPress: save }} />}
      >
        <WheelchairDisclaimer leg={leg} />
        <Markdown>{t('NATIVE_SPECIAL_SERVICES_OTHERS')}</Markdown>
        {travelers.map((traveler, index) => {
          const { id = '' } = traveler;
          const isRequested = changed[id] ?? Boolean(traveler.specialServiceAvailable);
          return (
            <PassengerCard
              key={id}
              name={traveler.getTravelerName()}
              position={`${index + 1}/${travelers.length}`}
            >
              <Text tone="secondary">{t('INIT_APP_SPECIAL_SERVICES')}</Text>
              <FormInputCheckbox
                label={t('NATIVE_CKN_APP_SSWHEELCHAIR_REQUEST')}
                image={isRequested ? 'WHEEL_CHAIR_WITH_CHECK' : 'WHEELCHAIR_GRAY'}
                // Travelers who have already checked in are not saved with this cart.
                disabled={index >= cart.travelerInfo.size}
                input={{
                  value: isRequested,
                  onChange: (value) => onChange({ ...changed, [id]: Boolean(value) }),
                }}
                meta={{}}
              />
            </PassengerCard>
          );
        })}
      </Step>
      {warning}
    </>
  );
};

const SpecialServices = (props: StepPropsOf<'SPECIAL_SERVICES'>) => {
  const [changed, setChanged] = useState<Changes>({});
  const step = useStep(props, {
    name: 'specialServices',
    isPristine: Object.keys(changed).length === 0,
    event: null,
  });
  return (
    <StepGuard step={step} data={step.trip}>
      {(trip) => <Content {...trip} {...{ step, changed }} onChange={setChanged} />}
    </StepGuard>
  );
};

SpecialServices.navigatorButtons = createStepTopBar({ title: 'INIT_APP_SPECIAL_SERVICES' });

export default SpecialServices;
