import { memo } from 'react';

import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TRANSLATION_KEYS, { type TranslationKey } from '#/config/texts/translationKeys';
import { metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { Flow } from '#/flows/engine/Flow';
import { FlowNames } from '#/flows/FlowNames';

import { Navigation } from '#/platform/navigation';

import CollapsibleSubheader from './CollapsibleSubheader';
import VisualItineraryStatusList, { type StepEntry } from './VisualItineraryStatusList';

interface Props {
  componentId: string;
  step: number;
  pnrCode: string;
  legCode: string;
  flowObject: Flow;
  isModal?: boolean;
  handleBreadcrumb?: (stepId: string) => void;
  /**
   * True on the screens of the first step that are about travel documents. It changes the title of
   * the step.
   */
  showExtraOnFirstStep?: boolean;
  isLegStandByReservation?: boolean;
}

type EarlierStep =
  | 'MY_TRIPS_CHECK_IN_SEAT_SELECTION'
  | 'MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE'
  | 'MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS';

const ROW_HEIGHT = 52;

const FIRST_STEPS: readonly string[] = [
  ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS,
  ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_INFO,
];

const VisualItineraryStatus = (props: Props) => {
  const { componentId, step, pnrCode, legCode, flowObject, isModal, handleBreadcrumb } = props;
  const isPartnerCheckin = flowObject.name === FlowNames.SKYTEAM_CHECKIN;

  const createEntry = (
    number: number,
    titleKey: TranslationKey,
    openStep?: () => unknown,
  ): StepEntry => ({
    step: number,
    title: TranslateManager.get(titleKey),
    onPress: () => {
      handleBreadcrumb?.(`step_${number}`);
      openStep?.();
    },
  });
  // A flow that only adds bags does not contain the seats step, so the user cannot go back to it.
  const createEarlierEntry = (number: 2 | 3 | 4, screen: EarlierStep): StepEntry => ({
    ...createEntry(number, TRANSLATION_KEYS[`NATIVE_COMP_ITINERARYSTATUS_STEP${number}`], () =>
      NavigationService.push(componentId, {
        screen,
        passProps: { pnrCode, legCode, flowObject, isModal },
      }),
    ),
    isUnreachable: !flowObject.getCurrentPageFlowByPath(screen),
  });

  const firstEntry: StepEntry = {
    ...createEntry(
      1,
      props.showExtraOnFirstStep
        ? TRANSLATION_KEYS.NATIVE_COMP_ITINERARYSTATUS_STEP1_V2
        : TRANSLATION_KEYS.NATIVE_COMP_ITINERARYSTATUS_STEP1,
      () => NavigationService.popToRoot(componentId),
    ),
    // Some purchases start at a later step, over a screen that is not a step.
    isUnreachable: !FIRST_STEPS.includes(Navigation.getRootScreenName(componentId) ?? ''),
  };
  const list = isPartnerCheckin
    ? [firstEntry, createEntry(2, TRANSLATION_KEYS.NATIVE_COMP_ITINERARYSTATUS_STEP5)]
    : [
        firstEntry,
        createEarlierEntry(2, ScreenNames.MY_TRIPS_CHECK_IN_SEAT_SELECTION),
        createEarlierEntry(3, ScreenNames.MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE),
        createEarlierEntry(4, ScreenNames.MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS),
        createEntry(5, TRANSLATION_KEYS.NATIVE_COMP_ITINERARYSTATUS_STEP5),
      ];

  return (
    <CollapsibleSubheader
      substeps={`${step}/${list.length}`}
      title={` ${list[step - 1]?.title ?? ''}`}
      maxHeight={ROW_HEIGHT * list.length * metrics.scaleCoefficient}
    >
      <VisualItineraryStatusList
        step={step}
        list={list}
        isLegStandByReservation={props.isLegStandByReservation ?? false}
      />
    </CollapsibleSubheader>
  );
};

export default memo(VisualItineraryStatus);
