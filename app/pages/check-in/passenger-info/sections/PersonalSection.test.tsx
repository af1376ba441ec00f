import { screen } from '@testing-library/react-native';

import { withForm } from '#/components/form/engine/withForm';
import { renderPage } from '#/components/page/pageTestUtils';

import { PassengerContext } from '../PassengerContext';
import { SectionsContext } from '../SectionsContext';
import { PersonalSection } from './PersonalSection';

const passenger = { lockedFields: ['frequentFlyerProgram'], traveler: {}, formOptions: {} };
const sections = { opened: { section: null }, incompleteSections: [] };
const Form = withForm()(() => (
  <PassengerContext value={passenger as never}>
    <SectionsContext value={sections as never}>
      <PersonalSection />
    </SectionsContext>
  </PassengerContext>
));

test('a booked frequent flyer program that the app does not know is not called missing', async () => {
  const initialValues = { frequentFlyerProgram: 'ZZ', frequentFlyerNumber: '12345678' };
  await renderPage(Form, { form: 'info', initialValues });
  expect(screen.getByText('Frequent-flyer program: ZZ')).toBeOnTheScreen();
});
