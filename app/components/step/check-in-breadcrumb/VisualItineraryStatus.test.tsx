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

const renderStatus = (
  name: FlowName,
  props: Partial<ComponentProps<typeof VisualItineraryStatus>>,
) => {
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

const finishAnimation = () => act(() => jest.advanceTimersByTime(400));
const open = async () => {
  fireEvent.press(screen.getByRole('button'));
  await finishAnimation();
};
const isOpen = () => screen.queryByText(/^1 {2}/) !== null;

test('leads back to an earlier step of its flow and closes', async () => {
  const flowObject = renderStatus('CHECKIN', { isModal: true });
  expect(screen.getByText(/STEP4/)).toHaveTextContent('4/5 STEP4');
  await open();
  ['5  STEP5', '3  STEP3', '2  STEP2'].forEach((row) => fireEvent.press(screen.getByText(row)));
  await finishAnimation();
  expect(handleBreadcrumb.mock.calls).toEqual([['step_2']]);
  const screenName = 'MY_TRIPS_CHECK_IN_SEAT_SELECTION';
  expect(NavigationService.push).toHaveBeenCalledWith('step', {
    screen: screenName,
    passProps: { ...trip, flowObject, isModal: true },
  });
  expect(isOpen()).toBe(false);
});

test('a standby traveler can only go back to the passengers', async () => {
  renderStatus('WAITING_LIST', { isLegStandByReservation: true });
  await open();
  ['2  STEP2', '3  STEP3', '1  STEP1'].forEach((row) => fireEvent.press(screen.getByText(row)));
  expect(handleBreadcrumb.mock.calls).toEqual([['step_1']]);
  expect(NavigationService.popToRoot).toHaveBeenCalledWith('step');
});

test('the first step cannot be pressed if the purchase started on another screen', async () => {
  rootName.mockReturnValue('HOME');
  renderStatus('CHECKIN', {});
  await open();
  fireEvent.press(screen.getByText('1  STEP1'));
  expect(NavigationService.popToRoot).not.toHaveBeenCalled();
});

test("a partner airline's check-in has two steps", () => {
  renderStatus('SKYTEAM_CHECKIN', { step: 2 });
  expect(screen.getByText(/STEP5/)).toHaveTextContent('2/2 STEP5');
});
