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
  /** The step on the screen, from 1. */
  step: number;
  pnrCode: string;
  legCode: string;
  flowObject: Flow;
  /** Whether the steps have a window of their own, which closes with the last one. */
  isModal?: boolean;
  /** Hears of a press on "step_1" to "step_5". */
  handleBreadcrumb?: (stepId: string) => void;
  /** The first step goes on with documents. */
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

/** Where a check-in step stands among the others, and the way back to the earlier ones. Choices in the step don't change it. */
const VisualItineraryStatus = (props: Props) => {
  const { componentId, step, pnrCode, legCode, flowObject, isModal, handleBreadcrumb } = props;
  const isPartnerCheckin = flowObject.name === FlowNames.SKYTEAM_CHECKIN;

  const entry = (number: number, titleKey: TranslationKey, goThere?: () => unknown): StepEntry => ({
    step: number,
    title: TranslateManager.get(titleKey),
    onPress: () => {
      handleBreadcrumb?.(`step_${number}`);
      goThere?.();
    },
  });
  // A flow that only adds bags has no seats to go back to, and could not go on from them.
  const earlier = (number: 2 | 3 | 4, screen: EarlierStep): StepEntry => ({
    ...entry(number, TRANSLATION_KEYS[`NATIVE_COMP_ITINERARYSTATUS_STEP${number}`], () =>
      NavigationService.push(componentId, {
        screen,
        passProps: { pnrCode, legCode, flowObject, isModal },
      }),
    ),
    isUnreachable: !flowObject.getCurrentPageFlowByPath(screen),
  });

  const first: StepEntry = {
    ...entry(
      1,
      props.showExtraOnFirstStep
        ? TRANSLATION_KEYS.NATIVE_COMP_ITINERARYSTATUS_STEP1_V2
        : TRANSLATION_KEYS.NATIVE_COMP_ITINERARYSTATUS_STEP1,
      () => NavigationService.popToRoot(componentId),
    ),
    // Some purchases begin with a later step, over a screen that is none.
    isUnreachable: !FIRST_STEPS.includes(Navigation.getRootScreenName(componentId) ?? ''),
  };
  const list = isPartnerCheckin
    ? [first, entry(2, TRANSLATION_KEYS.NATIVE_COMP_ITINERARYSTATUS_STEP5)]
    : [
        first,
        earlier(2, ScreenNames.MY_TRIPS_CHECK_IN_SEAT_SELECTION),
        earlier(3, ScreenNames.MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE),
        earlier(4, ScreenNames.MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS),
        entry(5, TRANSLATION_KEYS.NATIVE_COMP_ITINERARYSTATUS_STEP5),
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
