import { act, render } from '@testing-library/react-native';

import { setClock } from '#/platform/clock';
import { showDialog } from '#/platform/dialog';
import { Navigation, NavigationRoot, type PassProps } from '#/platform/navigation';

import { CheckInBase, useCheckInBase } from '.';

jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));

const track = jest.fn();

class ClassStep extends CheckInBase {
  override pageName = 'seat-cki';
  override render() {
    return null;
  }
}
Navigation.registerScreen('class', {
  component: ({ componentId }) => (
    <ClassStep componentId={componentId} trackEventScreenViews={track} />
  ),
});

const FunctionStep = ({ componentId }: PassProps & { componentId: string }) => {
  const dispatch = ({ payload }: { payload?: unknown }) => track(payload);
  useCheckInBase({ pageName: 'seat-cki', componentId, dispatch });
  return null;
};
Navigation.registerScreen('function', { component: FunctionStep });
Navigation.registerScreen('other', { component: () => null });

const open = (name: string, id: string) =>
  act(() => Navigation.showModal({ stack: { children: [{ component: { name, id } }] } }));

afterAll(() => setClock());

test.each([
  ['class', 'first', 22],
  ['function', 'home', 24],
])('a %s step asks once before it closes, and reports its time', async (name, left, day) => {
  jest.clearAllMocks();
  setClock(`2026-12-${day}T12:00:00Z`);
  const home = { component: { name: 'other', id: 'home' } };
  await Navigation.setRoot({ root: { stack: { children: [home] } } });
  render(<NavigationRoot />);
  await open('other', 'first');
  await open(name, 'step');
  setClock(`2026-12-${day + 1}T13:01:05Z`);

  const press = { buttonId: 'crossWithAlert', componentId: 'step' };
  Navigation.pressButton(press);
  Navigation.pressButton(press);
  expect(showDialog).toHaveBeenCalledTimes(1);
  expect(Navigation.getTopScreenId()).toBe('step');

  const [{ buttons }] = jest.mocked(showDialog).mock.calls[0]!;
  await act(async () => buttons.forEach(({ onPress }) => onPress?.()));
  expect(Navigation.getTopScreenId()).toBe(left);
  expect(track.mock.calls).toEqual([[{ screenName: 'seat-cki', time: '01:01:05' }]]);
});
