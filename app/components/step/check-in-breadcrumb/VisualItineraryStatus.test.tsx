import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { NavigationService } from '#/config/NavigationService';
import { Flow } from '#/flows/engine/Flow';
import { Page } from '#/flows/engine/Page';
import type { FlowName } from '#/flows/FlowNames';
import { Navigation } from '#/platform/navigation';

import { VisualItineraryStatus } from '.';

const rootName = jest.spyOn(Navigation, 'getRootScreenName');
beforeEach(() => rootName.mockReturnValue('MY_TRIPS_CHECK_IN_PASSENGER_DETAILS'));

jest.mock('#/config/NavigationService', () => ({
  NavigationService: { push: jest.fn(), popToRoot: jest.fn() },
}));
jest.mock('#/config/TranslateManager', () => ({
  get: (key: string) => key.split('_').at(-1),
}));
jest.useFakeTimers();

const trip = { pnrCode: 'ABIERT', legCode: 'MEX_CUN' };
const handleBreadcrumb = jest.fn();

const show = (name: FlowName, props: Partial<ComponentProps<typeof VisualItineraryStatus>>) => {
  const flowObject = new Flow(name).add(new Page('MY_TRIPS_CHECK_IN_SEAT_SELECTION'));
  render(
    <VisualItineraryStatus
      {...trip}
      {...{ flowObject, handleBreadcrumb }}
      componentId="step"
      step={4}
      {...props}
    />,
  );
  return flowObject;
};

const settle = () => act(() => jest.advanceTimersByTime(400));
const open = async () => {
  fireEvent.press(screen.getByRole('button'));
  await settle();
};
const isOpen = () => screen.queryByText(/^1 {2}/) !== null;

test('leads back to an earlier step of its flow and closes', async () => {
  const flowObject = show('CHECKIN', { isModal: true });
  expect(screen.getByText(/STEP4/)).toHaveTextContent('4/5 STEP4');
  await open();
  ['5  STEP5', '3  STEP3', '2  STEP2'].forEach((row) => fireEvent.press(screen.getByText(row)));
  await settle();
  expect(handleBreadcrumb.mock.calls).toEqual([['step_2']]);
  const screenName = 'MY_TRIPS_CHECK_IN_SEAT_SELECTION';
  expect(NavigationService.push).toHaveBeenCalledWith('step', {
    screen: screenName,
    passProps: { ...trip, flowObject, isModal: true },
  });
  expect(isOpen()).toBe(false);
});

test('who stands by for a seat can only go back to the passengers', async () => {
  show('WAITING_LIST', { isLegStandByReservation: true });
  await open();
  ['2  STEP2', '3  STEP3', '1  STEP1'].forEach((row) => fireEvent.press(screen.getByText(row)));
  expect(handleBreadcrumb.mock.calls).toEqual([['step_1']]);
  expect(NavigationService.popToRoot).toHaveBeenCalledWith('step');
});

test('a purchase that began elsewhere is not left by its first step', async () => {
  rootName.mockReturnValue('HOME');
  show('CHECKIN', {});
  await open();
  fireEvent.press(screen.getByText('1  STEP1'));
  expect(NavigationService.popToRoot).not.toHaveBeenCalled();
});

test('a partner checks in with two steps', () => {
  show('SKYTEAM_CHECKIN', { step: 2 });
  expect(screen.getByText(/STEP5/)).toHaveTextContent('2/2 STEP5');
});
