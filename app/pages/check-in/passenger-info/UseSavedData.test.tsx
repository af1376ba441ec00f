import { fireEvent, screen } from '@testing-library/react-native';

import { withForm } from '#/components/form/engine/withForm';
import { openPage } from '#/components/page/pageForTest';
import { makeState } from '#/reducers/stateForTest';
import say from '#/static/texts/en';

import { PassengerContext } from './PassengerContext';
import { UseSavedData } from './UseSavedData';

const traveler = { firstName: 'Juan', lastName: 'Rivera' };
const Form = withForm()(() => (
  <PassengerContext value={{ lockedFields: [], traveler } as never}>
    <UseSavedData />
  </PassengerContext>
));

test('whoever chooses the father, and then the son of the same name, keeps of the father only how to be reached', async () => {
  const father = { nickname: 'Papá', email: 'juan@example.com', ktn: '12345678' };
  const son = { nickname: 'Juanito', gender: 'M' };
  const travelers = [father, son].map((person) => ({
    ...traveler,
    ...person,
    displayName: person.nickname,
  }));
  const initialValues = { redressNumber: '1234567' };
  const { store } = await openPage(
    Form,
    { form: 'info', initialValues },
    makeState({ member: { travelers } }),
  );
  const choose = (name: string) => {
    fireEvent.press(screen.getByText(say.NATIVE_PASSENGER_INFO_USE_DATA));
    fireEvent.press(screen.getByRole('radio', { name }));
    fireEvent.press(screen.getByText(say.NATIVE_OVERLAY_SAVED_PASSENGER_INFO_OK));
    return Object.entries(store.getState().form.info!.values).filter(([, value]) => value);
  };
  expect(choose('Papá')).toHaveLength(3);
  expect(choose('Juanito')).toEqual([
    ['redressNumber', '1234567'],
    ['email', father.email],
    ['gender', 'M'],
  ]);
});
