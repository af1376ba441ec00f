import { toWaitingRows } from './waitingRows';

test('a passenger whose first name is unknown has only a last name', () => {
  const passengers = [{ lastName: 'LUNA', firstName: 'SOF' }, { lastName: 'MORA' }];
  expect(toWaitingRows(passengers, false).map(({ name }) => name)).toEqual(['LUNA/SOF', 'MORA']);
});
