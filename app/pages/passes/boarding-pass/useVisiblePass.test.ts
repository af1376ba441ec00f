import { act, renderHook } from '@testing-library/react-native';

import { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';

import { useVisiblePass } from './useVisiblePass';

const createPasses = (...ticketNumbers: string[]) =>
  ticketNumbers.flatMap((ticketNumber) =>
    ['MID_MEX', 'MEX_GDL'].map(
      (segmentCode) =>
        new BoardingPassUIModel({ ticketNumber, segmentStatus: { segment: { segmentCode } } }),
    ),
  );

test('the pass that the user has opened stays visible while other travelers check in', () => {
  const { result, rerender } = renderHook(useVisiblePass, {
    initialProps: {
      passes: createPasses('rocio'),
      firstTicketNumber: 'rocio',
      segmentCode: 'MID_MEX',
    },
  });
  const goTo = jest.fn();
  result.current.pager.current = { goTo, goToAndFocus: goTo };
  const updatePasses = (segmentCode: string, ...tickets: string[]) =>
    rerender({ passes: createPasses(...tickets), firstTicketNumber: 'rocio', segmentCode });
  const expectInView = (index: number) => {
    expect(result.current.index).toBe(index);
    expect(goTo).toHaveBeenLastCalledWith(index, { animated: false });
  };

  updatePasses('MID_MEX', 'carmen', 'rocio');
  expectInView(2);
  act(() => result.current.setVisiblePass(3));
  updatePasses('MID_MEX', 'carmen', 'eligia', 'rocio');
  expectInView(5);
  act(() => result.current.setVisiblePass(4));
  updatePasses('MEX_GDL', 'carmen', 'eligia', 'rocio');
  expectInView(5);
});
